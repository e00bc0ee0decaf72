import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createOrderLock } from './order-lock';

const [first, second] = [{}, {}];

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('lets one order go out at a time, also from a checkout that was opened anew', () => {
  const { take, release } = createOrderLock();
  expect([take(first), take(first), take(second)]).toEqual([true, false, false]);
  release(first);
  expect(take(second)).toBe(true);
});

it('holds another checkout for a minute at most, and its own until the answer comes', () => {
  const { take, release, isHeldFor } = createOrderLock();
  take(first);
  vi.advanceTimersByTime(59_999);
  expect(isHeldFor(second)).toBe(true);
  vi.advanceTimersByTime(1);
  expect([isHeldFor(first), take(second)]).toEqual([true, true]);

  release(first);
  expect(take(second)).toBe(false);
});
