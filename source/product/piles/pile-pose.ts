import { SLIDER_ANIMATION_DURATION } from './slider.constants';

/**
 * Decides when a pile moves between rest (0) and raised (1). It reads the clock to find out whether a move has ended,
 * because an animation's callback may never be called on a hidden screen, and a timer may fire late on a busy phone.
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
    /** Moves the pile to the other pose. Ignored while a move is running. */
    toggle() {
      if (performance.now() >= moveEndsAt) start(pose === 0 ? 1 : 0);
    },
    /** Moves the pile to rest, but lets a running move end first. */
    rest() {
      stop();
      if (pose === 1) owedRest = setTimeout(() => start(0), Math.max(0, moveEndsAt - performance.now()));
    },
  };
}
