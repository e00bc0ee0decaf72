import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPose } from './pile-pose';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each<[string, ('toggle' | 'rest' | 'stop' | number)[], number[]]>([
  ['rises at the first change and sinks at the second', ['toggle', 300, 'toggle'], [1, 0]],
  ['drops a change that comes during a move', ['toggle', 100, 'toggle', 1000], [1]],
  ['rests when its screen is left, and rises again afterwards', ['toggle', 300, 'rest', 300, 'toggle'], [1, 0, 1]],
  ['lets a move end before it rests', ['toggle', 100, 'rest', 199], [1]],
  ['rests as soon as that move has ended', ['toggle', 100, 'rest', 200], [1, 0]],
  ['does not move when it rests already', ['rest', 1000], []],
  ['does nothing more once it has gone', ['toggle', 'rest', 'stop', 1000], [1]],
])('a pile %s', (_name, events, expected) => {
  const moves: number[] = [];
  const pose = createPose((to) => moves.push(to));
  for (const event of events) {
    if (typeof event === 'number') vi.advanceTimersByTime(event);
    else pose[event]();
  }
  expect(moves).toEqual(expected);
});

it('a pile moves again when its time is over, although a busy phone has run no timer yet', () => {
  const moveTo = vi.fn();
  const pose = createPose(moveTo);
  pose.toggle();
  vi.spyOn(performance, 'now').mockReturnValueOnce(performance.now() + 300);
  pose.toggle();
  expect(moveTo).toHaveBeenLastCalledWith(0);
});
