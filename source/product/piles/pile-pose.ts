import { SLIDER_ANIMATION_DURATION } from './slider.constants';

/**
 * When a pile moves between rest (0) and raised (1). A move ends by the clock: a hidden screen may never tell the end
 * of an animation, and a busy one runs its timers late.
 */
export function createPose(moveTo: (pose: 0 | 1) => void) {
  let pose: 0 | 1 = 0;
  let moveEndsAt = 0;
  let owedRest: ReturnType<typeof setTimeout> | undefined;

  const stop = () => clearTimeout(owedRest);
  function start(next: 0 | 1) {
    stop();
    pose = next;
    moveEndsAt = performance.now() + SLIDER_ANIMATION_DURATION;
    moveTo(next);
  }

  return {
    stop,
    /** To the other pose; dropped while a move is running. */
    toggle() {
      if (performance.now() >= moveEndsAt) start(pose === 0 ? 1 : 0);
    },
    /** Waits for a move that is running. */
    rest() {
      stop();
      if (pose === 1) owedRest = setTimeout(() => start(0), Math.max(0, moveEndsAt - performance.now()));
    },
  };
}
