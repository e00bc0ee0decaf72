/** In milliseconds. After 100 without news the list takes the scrolling to be over, and draws itself for that too. */
const LONGEST_WAIT = 95;

/**
 * Tells of a scrolling once in `step` points, or some times a second while it is slow, and always where it ends. `stop`
 * forgets what is still to be told.
 */
export function createScrollSteps<Event>(step: number, tell: (event: Event) => void) {
  let told = { offset: 0, time: -Infinity };
  let latest: { offset: number; event: Event };
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const tellLatest = () => {
    stop();
    told = { offset: latest.offset, time: performance.now() };
    tell(latest.event);
  };

  return {
    follow(offset: number, event: Event) {
      latest = { offset, event };
      const wait = told.time + LONGEST_WAIT - performance.now();
      if (wait <= 0 || Math.abs(offset - told.offset) >= step) tellLatest();
      else timer ??= setTimeout(tellLatest, wait);
    },
    stop,
  };
}
