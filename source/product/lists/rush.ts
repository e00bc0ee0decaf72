/** In points per millisecond. At this speed, nobody can look at a card, let alone swipe it. */
const RUSH_SPEED = 1;
const FRAME = 16;
/** A rush ends after this many milliseconds below that speed. */
const CALM = 150;

/**
 * Calls `tell` when a list starts to scroll faster than `RUSH_SPEED`, and when it has slowed down again. Returns the
 * function to call with each new offset.
 */
export function watchRush(tell: (isRushing: boolean) => void) {
  let last = { offset: 0, time: -Infinity };
  let calm: ReturnType<typeof setTimeout> | undefined;

  const awaitCalm = () => {
    clearTimeout(calm);
    // Waits for another frame: after a long one, the timer fires before the scroll event that shows that the rush goes
    // on.
    const timer = setTimeout(() => requestAnimationFrame(() => calm === timer && end()), CALM);
    calm = timer;
  };
  const end = () => {
    calm = undefined;
    tell(false);
  };

  return (offset: number) => {
    const time = performance.now();
    const speed = Math.abs(offset - last.offset) / Math.max(time - last.time, FRAME);
    last = { offset, time };
    if (speed < RUSH_SPEED) return;
    if (calm === undefined) tell(true);
    awaitCalm();
  };
}
