/** In milliseconds. A tap that follows the previous one sooner than this can be the second half of a double tap. */
export const DOUBLE_TAP = 300;
/** In points. The second half of a double tap is closer to the first half than this. */
const FINGERTIP = 40;

type Touch = { x: number; y: number; time: number };

let last: Touch | null = null;
/** Whether the view has changed since the last touch that wasn't ignored. */
let hasViewChanged = false;
let isIgnored = false;

/**
 * Call this when something else appears under the finger. If that happens between the two halves of a double tap, the
 * second half is ignored.
 */
export function tellViewChange() {
  hasViewChanged = true;
}

const isSecondTap = ({ x, y, time }: Touch) =>
  last !== null && time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < FINGERTIP;

/**
 * Decides whether to ignore the touch that begins. All times in this file are the timestamps of the events, not the
 * current time, because a busy phone reports a touch late.
 */
export function beginTouch(touch: Touch, isSecond = isSecondTap(touch)) {
  isIgnored = isSecond && hasViewChanged;
  // An ignored touch doesn't count as the first half of another double tap, so if the customer keeps tapping, a later
  // tap works.
  if (isIgnored) return;
  last = touch;
  hasViewChanged = false;
}

export function endTouch(time: number) {
  if (last && !isIgnored) last.time = time;
}

export const isTouchIgnored = () => isIgnored;
