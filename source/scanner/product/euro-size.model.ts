import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';

/**
 * Matches the start of a European size, such as "42", "D38", "M" or "XXL". Any other value, such as "one size", is
 * shown without "EUR" before it.
 */
const EURO_SIZE = /^(?:\d|[DLSM]|X{1,4}[SL])/;

/** The text for the European name of a size; null if that name is unknown or equal to `size`. */
export function getEuroSizeText(size: string, grid: SizesGrid | null) {
  const euroSize = grid?.intersectionsEuro?.[size];
  if (!euroSize || euroSize === size) return null;
  return EURO_SIZE.test(euroSize) ? `EUR ${euroSize}` : euroSize;
}
