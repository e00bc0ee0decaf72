export const BRANDS_PER_SLIDE = 4;

/** Brands stand in columns of two. */
export const getBrandColumns = (ids: readonly number[]) =>
  Array.from({ length: Math.ceil(ids.length / 2) }, (_, column) => ids.slice(2 * column, 2 * column + 2));

/** The widest step that leaves no column over for a page of its own. */
function getStep(columnCount: number) {
  let step = BRANDS_PER_SLIDE;
  while (step > 1 && columnCount % step === 1) step--;
  return step;
}

/** Where the slider comes to rest, in columns: one place for each page, the last of them at the end. */
export function getRestingPlaces(columnCount: number) {
  const pageCount = Math.ceil(columnCount / BRANDS_PER_SLIDE);
  const end = Math.max(columnCount - BRANDS_PER_SLIDE, 0);
  const step = getStep(columnCount);
  const reachesEnd = (pageCount - 1) * step >= end;
  return Array.from({ length: pageCount }, (_, page) => Math.min(page * (reachesEnd ? step : BRANDS_PER_SLIDE), end));
}

/** The page whose resting place is nearest. */
export const findActivePage = (places: readonly number[], position: number) =>
  places.reduce(
    (nearest, place, page) => (Math.abs(place - position) < Math.abs(places[nearest]! - position) ? page : nearest),
    0,
  );
