import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getDueInformer, type Informer } from './informers.model';

beforeEach(() => void vi.stubEnv('TZ', 'Europe/Kyiv'));
afterEach(() => void vi.unstubAllEnvs());

type Kept = { lastDay?: unknown; preview?: string; event?: string };

it.each<[time: string, kept: Kept, due: Informer | undefined]>([
  ['2024-11-21T23:59:59', {}, undefined],
  ['2024-11-22T00:00', {}, 'preview'],
  ['2024-11-22T21:00', { lastDay: '2024-11-22' }, undefined],
  ['2024-11-23T00:05', { lastDay: '2024-11-22' }, 'preview'],
  ['2024-11-23T09:00', { lastDay: { spoilt: true }, preview: 'show' }, 'preview'],
  ['2024-11-24T09:00', { lastDay: '2024-11-23', preview: 'hide' }, undefined],
  ['2024-11-25T23:59:59', {}, 'preview'],
  ['2024-11-26T00:00', { lastDay: '2024-11-25', preview: 'hide' }, 'event'],
  ['2024-11-26T09:00', { event: '"show"' }, undefined],
  ['2024-12-02T23:59:59', { lastDay: '2024-12-01' }, 'event'],
  ['2024-12-03T00:00', {}, undefined],
])(
  'at %s, with %j stored, the card that is due is %s',
  (time, { lastDay = null, preview = null, event = null }, due) => {
    expect(getDueInformer({ lastDay, statuses: { preview, event } }, +new Date(time))).toBe(due);
  },
);
