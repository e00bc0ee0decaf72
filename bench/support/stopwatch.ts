// Separate from `time.ts`, so that a probe can import these functions into the page.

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
