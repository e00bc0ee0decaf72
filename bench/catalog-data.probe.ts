import '../source/core/requests/schema-config';
import { filterShema } from '../source/catalog-data/filter/filter.schema';
import { readBySchema } from '../source/core/requests/schema-reader';

const ROUNDS = 5;
const RUNS = 5;

/**
 * Returns the time of the fastest of several rounds. The others were slowed down by the garbage collector or a busy
 * machine.
 */
function time(work: () => unknown) {
  const rounds = Array.from({ length: ROUNDS }, () => {
    const start = performance.now();
    for (let run = 0; run < RUNS; run++) work();
    return performance.now() - start;
  });
  return Math.min(...rounds);
}

/** How many times longer an answer of the catalogue takes to check than to parse. */
export function timeCheck(text: string) {
  const { data } = JSON.parse(text);
  return time(() => readBySchema(filterShema, data)) / time(() => JSON.parse(text));
}
