import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createAmountChange, TAP_PAUSE } from './amount-change';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The amount change of a cart line with two pieces. Each write ends only when the test calls its `end`. */
function createLine() {
  const writes: { amount: number; end: () => void }[] = [];
  const change = createAmountChange((amount) => new Promise((end) => writes.push({ amount, end })));
  return {
    ...change,
    writes,
    getWritten: () => writes.map(({ amount }) => amount),
    getWanted: () => change.store.getState().wanted,
  };
}

it('half a second after the last tap, writes only the last amount, even if it equals an earlier one', async () => {
  const { tap, getWritten, getWanted } = createLine();
  tap(1, 2);
  await vi.advanceTimersByTimeAsync(TAP_PAUSE - 1);
  tap(-1, 2);
  tap(1, 2);
  expect(getWanted()).toBe(3);
  await vi.advanceTimersByTimeAsync(TAP_PAUSE - 1);
  expect(getWritten()).toEqual([]);

  await vi.advanceTimersByTimeAsync(TAP_PAUSE);
  expect(getWritten()).toEqual([3]);
});

it('keeps the new amount if the customer taps again while the previous amount is still being written', async () => {
  const { tap, writes, getWanted } = createLine();
  tap(1, 2);
  await vi.advanceTimersByTimeAsync(TAP_PAUSE);
  tap(1, 2);
  writes[0]!.end();
  await vi.advanceTimersByTimeAsync(TAP_PAUSE);
  expect(getWanted()).toBe(4);

  writes[1]!.end();
  await vi.advanceTimersByTimeAsync(0);
  expect(getWanted()).toBeNull();
});

it('writes the tapped amount immediately when the customer leaves the screen, and only once', async () => {
  const { tap, finish, getWritten } = createLine();
  void finish();
  tap(-1, 2);
  tap(-1, 2);
  void finish();
  expect(getWritten()).toEqual([1]);

  await vi.advanceTimersByTimeAsync(TAP_PAUSE);
  expect(getWritten()).toEqual([1]);
});
