import type { ShopStock } from '../../catalog-data/products/product.schema';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';

/** A shop and the sizes that it holds, as the product's page calls them. */
export type ShopWithSizes = ShopStock & { sizes: string[] };

export const hasStock = ({ rests }: ShopStock) => Object.values(rests).some((amount) => amount > 0);

/** The sizes that a shop holds, numbers by their value. The grid knows under which code the warehouse keeps each. */
export const getShopSizes = ({ rests }: ShopStock, grid: SizesGrid | null) =>
  Object.entries(grid?.intersections ?? {})
    .filter(([, code]) => code && rests[code])
    .map(([size]) => size)
    // Letters have no value, and stay as the grid has them.
    .sort((first, second) => Number(first) - Number(second) || 0);

export const findShopsWithSize = (shops: ShopStock[], grid: SizesGrid | null, size: string): ShopWithSizes[] =>
  shops.map((shop) => ({ ...shop, sizes: getShopSizes(shop, grid) })).filter(({ sizes }) => sizes.includes(size));

const LONG_SIZE = 6;

/** Five short sizes fit side by side in a shop's card; of children's "146-152" only three do. */
export function layOutSizes(shops: ShopWithSizes[]) {
  const isLong = shops.some(({ sizes }) => sizes.some((size) => size.length >= LONG_SIZE));
  const sizesInRow = isLong ? 3 : 5;
  return { sizesInRow, numberOfRows: Math.max(1, ...shops.map(({ sizes }) => Math.ceil(sizes.length / sizesInRow))) };
}
