import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';

/** How a European size begins: "42", "D38", "M", "XXL". Anything else, such as "one size", speaks for itself. */
const EURO_SIZE = /^(?:\d|[DLSM]|X{1,4}[SL])/;

/** What a size is called in Europe, if that is another name. */
export function getEuroSizeText(size: string, grid: SizesGrid | null) {
  const euroSize = grid?.intersectionsEuro?.[size];
  if (!euroSize || euroSize === size) return null;
  return EURO_SIZE.test(euroSize) ? `EUR ${euroSize}` : euroSize;
}
