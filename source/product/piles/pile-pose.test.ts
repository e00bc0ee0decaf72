import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPose } from './pile-pose';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each<[string, ('toggle' | 'rest' | 'stop' | number)[], number[]]>([
  ['rises at the first toggle and sinks at the second', ['toggle', 300, 'toggle'], [1, 0]],
  ['ignores a toggle during a move', ['toggle', 100, 'toggle', 1000], [1]],
  ['sinks when its screen is left, and can rise again afterwards', ['toggle', 300, 'rest', 300, 'toggle'], [1, 0, 1]],
  ['does not interrupt a running move when its screen is left', ['toggle', 100, 'rest', 199], [1]],
  ['sinks right after a running move when its screen is left', ['toggle', 100, 'rest', 200], [1, 0]],
  ['does not move when its screen is left, if it is already at rest', ['rest', 1000], []],
  ['no longer sinks after it has been unmounted', ['toggle', 'rest', 'stop', 1000], [1]],
])('a pile %s', (_name, events, expected) => {
  const moves: number[] = [];
  const pose = createPose((to) => moves.push(to));
  for (const event of events) {
    if (typeof event === 'number') vi.advanceTimersByTime(event);
    else pose[event]();
  }
  expect(moves).toEqual(expected);
});

it("a pile can move again as soon as a move has ended, even if the phone's timers are late", () => {
  const moveTo = vi.fn();
  const pose = createPose(moveTo);
  pose.toggle();
  vi.spyOn(performance, 'now').mockReturnValueOnce(performance.now() + 300);
  pose.toggle();
  expect(moveTo).toHaveBeenLastCalledWith(0);
});
