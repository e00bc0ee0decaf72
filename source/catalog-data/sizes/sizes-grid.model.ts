import type { ManualSize } from './sizes-grid.schema';

/**
 * Returns a product's sizes in the sequence of `manualSizes`. Sizes that are not in `manualSizes` come first. Empty if
 * `manualSizes` has not loaded yet or `sectionId` is missing.
 */
export function getSortedProductSize(
  productSizes: Record<string, number> | null | undefined,
  manualSizes: ManualSize[] | null | undefined,
  sectionId: number | null | undefined,
  isAvailableOnly = true,
) {
  if (!productSizes || !manualSizes || !sectionId) return [];
  const getPlace = (size: string) =>
    manualSizes.findIndex((entry) => entry.worldSize === size && entry.sectionId !== 0);
  return Object.entries(productSizes)
    .filter(([, amount]) => !isAvailableOnly || amount > 0)
    .map(([size]) => ({ size, place: getPlace(size) }))
    .sort((first, second) => first.place - second.place)
    .map(({ size }) => size);
}
