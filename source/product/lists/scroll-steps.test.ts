import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createScrollSteps } from './scroll-steps';

const ROW = 300;

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  ['about ten events per second during a drag', 2, 11],
  ['one event per row during a fling', -75, 15],
  ['every event during a very fast fling', 400, 60],
])('passes on %s, and always the last one', (_, pace, times) => {
  const tell = vi.fn();
  const { follow } = createScrollSteps(ROW, tell);
  for (let frame = 1; frame <= 60; frame++) {
    follow(frame * pace, frame);
    vi.advanceTimersByTime(16);
  }
  expect(tell).toHaveBeenCalledTimes(times);
  vi.advanceTimersByTime(100);
  expect(tell).toHaveBeenLastCalledWith(60);
});

it('passes on no event after `stop` has been called', () => {
  const tell = vi.fn();
  const { follow, stop } = createScrollSteps(ROW, tell);
  follow(10, 'first');
  follow(20, 'second');
  stop();
  vi.runAllTimers();
  expect(tell.mock.calls).toEqual([['first']]);
});
