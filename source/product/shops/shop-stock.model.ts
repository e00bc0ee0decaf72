import type { ShopStock } from '../../catalog-data/products/product.schema';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';

/**
 * A shop and the sizes that it has in stock. Sizes are written as on the product page, not as the warehouse's codes.
 */
export type ShopWithSizes = ShopStock & { sizes: string[] };

export const hasStock = ({ rests }: ShopStock) => Object.values(rests).some((amount) => amount > 0);

/** The sizes that a shop has in stock, numeric ones sorted by value. `grid` has the warehouse's code for each size. */
export const getShopSizes = ({ rests }: ShopStock, grid: SizesGrid | null) =>
  Object.entries(grid?.intersections ?? {})
    .filter(([, code]) => code && rests[code])
    .map(([size]) => size)
    // Letters have no numeric value, so they stay in the sequence of the grid.
    .sort((first, second) => Number(first) - Number(second) || 0);

export const findShopsWithSize = (shops: ShopStock[], grid: SizesGrid | null, size: string): ShopWithSizes[] =>
  shops.map((shop) => ({ ...shop, sizes: getShopSizes(shop, grid) })).filter(({ sizes }) => sizes.includes(size));

const LONG_SIZE = 6;

/**
 * Calculates the rows of sizes in the shops' cards. Five short sizes fit side by side, but only three long ones, such
 * as the children's size "146-152".
 */
export function layOutSizes(shops: ShopWithSizes[]) {
  const isLong = shops.some(({ sizes }) => sizes.some((size) => size.length >= LONG_SIZE));
  const sizesInRow = isLong ? 3 : 5;
  return { sizesInRow, numberOfRows: Math.max(1, ...shops.map(({ sizes }) => Math.ceil(sizes.length / sizesInRow))) };
}
