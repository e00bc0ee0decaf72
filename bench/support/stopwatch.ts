// Separate from `time.ts`, which imports Playwright. Probes such as `core.probe.tsx` run in the browser, where
// Playwright can't run.

/** Measures several times, one after another, and returns the median. */
export async function median(measure: () => number | Promise<number>, runs = 5) {
  const figures: number[] = [];
  while (figures.length < runs) figures.push(await measure());
  return figures.sort((a, b) => a - b)[Math.floor(runs / 2)]!;
}

/** The milliseconds that the work takes. */
export async function time(work: () => unknown) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
