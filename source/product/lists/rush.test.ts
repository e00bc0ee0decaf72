import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { watchRush } from './rush';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['a slow drag', 10, 16, []],
  ['slow steps that are reported in a heap', 10, 0, []],
  ['a fling', 80, 16, [true, false]],
  ['a fling whose frames outlast the calm', 800, 160, [true, false]],
])('%s', (_, step, pause, expected) => {
  const told: boolean[] = [];
  const follow = watchRush((isRushing) => told.push(isRushing));
  for (let frame = 0; frame < 20; frame++) {
    follow(frame * step);
    vi.advanceTimersByTime(pause);
  }
  expect(told).not.toContain(false);
  vi.runAllTimers();
  expect(told).toEqual(expected);
});
