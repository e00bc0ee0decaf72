import { SLIDER_ANIMATION_DURATION } from './slider.constants';

/**
 * When a pile moves between rest (0) and raised (1). A move ends by the clock and not by the animation's word,
 * which a hidden screen may never give.
 */
export function createPose(moveTo: (pose: 0 | 1) => void) {
  let pose: 0 | 1 = 0;
  let move: ReturnType<typeof setTimeout> | undefined;
  let owesRest = false;

  function start(next: 0 | 1) {
    pose = next;
    owesRest = false;
    moveTo(next);
    move = setTimeout(() => {
      move = undefined;
      if (owesRest) rest();
    }, SLIDER_ANIMATION_DURATION);
  }

  /** Waits for a move that is running. */
  function rest() {
    owesRest = move !== undefined;
    if (!owesRest && pose === 1) start(0);
  }

  return {
    rest,
    /** To the other pose; dropped while a move is running. */
    toggle() {
      if (move === undefined) start(pose === 0 ? 1 : 0);
    },
    stop() {
      clearTimeout(move);
      move = undefined;
    },
  };
}
