import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => void vi.resetModules());

type Tap = { at: number; x?: number; changes?: boolean };

/** Returns for each tap whether it is accepted. A tap lasts 80 ms, and one with `changes` then opens another screen. */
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
  [
    'ignores the second half of a double tap whose first half has opened another screen',
    [{ at: 0, changes: true }, { at: 250 }],
    [true, false],
  ],
  ['accepts a slow second tap on a new screen', [{ at: 0, changes: true }, { at: 400 }], [true, true]],
  [
    'accepts a quick second tap at another position on a new screen',
    [
      { at: 0, changes: true },
      { at: 100, x: 180 },
    ],
    [true, true],
  ],
  ['accepts all quick taps if the screen has not changed', [{ at: 0 }, { at: 100 }, { at: 200 }], [true, true, true]],
  [
    'ignores only some taps of a customer who keeps tapping',
    [{ at: 0, changes: true }, { at: 200 }, { at: 400 }],
    [true, false, true],
  ],
])('%s', async (_name, taps, expected) => {
  expect(await countTaps(taps)).toEqual(expected);
});
