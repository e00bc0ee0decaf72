/** A tap that follows another one sooner, in milliseconds, is the second half of a double tap. */
export const DOUBLE_TAP = 300;
/** How far from the first one it may come down. */
const FINGERTIP = 40;

type Touch = { x: number; y: number; time: number };

let last: Touch | null = null;
/** Since the last touch that counted. */
let hasViewChanged = false;
let isIgnored = false;

/** Call it when something else comes to lie under the finger: the second half of the tap that has done it is ignored. */
export function tellViewChange() {
  hasViewChanged = true;
}

const isSecondTap = ({ x, y, time }: Touch) =>
  last !== null && time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < FINGERTIP;

/** The times are those of the events: a busy phone tells of a touch late. */
export function beginTouch(touch: Touch, isSecond = isSecondTap(touch)) {
  isIgnored = isSecond && hasViewChanged;
  // An ignored one does not count as a first one: whoever goes on tapping is heard.
  if (isIgnored) return;
  last = touch;
  hasViewChanged = false;
}

export function endTouch(time: number) {
  if (last && !isIgnored) last.time = time;
}

export const isTouchIgnored = () => isIgnored;
