/** In points a millisecond: too fast to look at a card, let alone to swipe it. */
const RUSH_SPEED = 1;
const FRAME = 16;
/** So many milliseconds below that speed end a rush. */
const CALM = 150;

/** Tells when a list begins to rush and when it has calmed down. The function that it gives takes each new offset. */
export function watchRush(tell: (isRushing: boolean) => void) {
  let last = { offset: 0, time: -Infinity };
  let calm: ReturnType<typeof setTimeout> | undefined;

  const awaitCalm = () => {
    clearTimeout(calm);
    // After a long frame the timer comes before the news that the list has moved on.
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
