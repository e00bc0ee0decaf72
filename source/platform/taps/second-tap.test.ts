import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => void vi.resetModules());

type Tap = { at: number; x?: number; changes?: boolean };

/** Which of the taps count. Each lasts 80 ms, and may then bring another screen. */
async function countTaps(taps: Tap[]) {
  const { beginTouch, endTouch, isTouchIgnored, tellViewChange } = await import('./second-tap');
  return taps.map(({ at, x = 100, changes }) => {
    beginTouch({ x, y: 100, time: at });
    endTouch(at + 80);
    if (changes) tellViewChange();
    return !isTouchIgnored();
  });
}

it.each<[string, Tap[], boolean[]]>([
  ['a second one where another screen has come', [{ at: 0, changes: true }, { at: 250 }], [true, false]],
  ['a slow one there', [{ at: 0, changes: true }, { at: 400 }], [true, true]],
  [
    'one elsewhere',
    [
      { at: 0, changes: true },
      { at: 100, x: 180 },
    ],
    [true, true],
  ],
  ['all where nothing has changed', [{ at: 0 }, { at: 100 }, { at: 200 }], [true, true, true]],
  ['some of those who tap on', [{ at: 0, changes: true }, { at: 200 }, { at: 400 }], [true, false, true]],
])('counts or ignores %s', async (_name, taps, expected) => {
  expect(await countTaps(taps)).toEqual(expected);
});
