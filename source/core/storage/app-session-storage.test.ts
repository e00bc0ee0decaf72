import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { appSessionStorage, checkSessionLifecycle, getSessionStorage } from './app-session-storage';

const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('../../platform/storage/storage', () => ({
  storage: {
    read: async (key: string) => kept.get(key) ?? null,
    write: async (key: string, text: string) => void kept.set(key, text),
    remove: async (key: string) => void kept.delete(key),
  },
}));

const HOUR = 3_600_000;
beforeEach(() => kept.clear());
afterEach(() => vi.useRealTimers());

it('keeps items until four hours after the first session check, however often the customer returns', async () => {
  const checkAt = async (time: number) => {
    vi.setSystemTime(time);
    await checkSessionLifecycle();
    return [await appSessionStorage.getItem('seen'), kept.get('END_SESSION_TIMESTAMP')];
  };
  await appSessionStorage.setItem('seen', 'yes');

  expect(await checkAt(HOUR)).toEqual(['yes', String(5 * HOUR)]);
  expect(await checkAt(5 * HOUR)).toEqual(['yes', String(5 * HOUR)]);
  expect(await checkAt(6 * HOUR)).toEqual([null, String(10 * HOUR)]);
});

it('keeps all changes that are made at the same time', async () => {
  const { setItem, removeItem } = appSessionStorage;
  const results = await Promise.all([setItem('a', 1), setItem('b', 2), removeItem('a'), removeItem('c')]);
  expect([results, await getSessionStorage()]).toEqual([[true, true, true, false], { b: 2 }]);
});
