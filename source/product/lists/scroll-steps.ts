/**
 * In milliseconds. After 100 ms without a scroll event, the list assumes that scrolling has ended. In the middle of a
 * slow scroll, that could cause an extra redraw, so the list gets an event sooner.
 */
const LONGEST_WAIT = 95;

/**
 * Passes only some scroll events to `tell`: one every `step` points, or about ten per second during slow scrolling, and
 * always the last one. `stop` drops an event that has not been passed on yet.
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
