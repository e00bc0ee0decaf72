import '../source/core/schema-config';
import { filterShema } from '../source/catalog-data/filter.schema';

const RUNS = 20;

function time(work: () => unknown) {
  const start = performance.now();
  for (let run = 0; run < RUNS; run++) work();
  return performance.now() - start;
}

/** How many times longer an answer of the catalogue takes to check than to parse. */
export function timeCheck(text: string) {
  const { data } = JSON.parse(text);
  return time(() => filterShema.parse(data)) / time(() => JSON.parse(text));
}
