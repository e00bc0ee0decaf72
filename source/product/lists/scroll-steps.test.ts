import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createScrollSteps } from './scroll-steps';

const ROW = 300;

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  ['a drag, some times a second', 2, 11],
  ['a fling, once a row', -75, 15],
  ['a rush, each frame', 400, 60],
])('tells of %s, and where it ends', (_, pace, times) => {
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

it('tells nothing more once it has been stopped', () => {
  const tell = vi.fn();
  const { follow, stop } = createScrollSteps(ROW, tell);
  follow(10, 'first');
  follow(20, 'second');
  stop();
  vi.runAllTimers();
  expect(tell.mock.calls).toEqual([['first']]);
});
