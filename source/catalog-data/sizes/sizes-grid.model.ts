import type { ManualSize } from './sizes-grid.schema';

/**
 * A product's sizes in the order in which sizes are shown; those that the order does not name stand first.
 * Without the order, or for a product of no known section, there are none.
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
