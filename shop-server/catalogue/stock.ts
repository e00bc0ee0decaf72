import type { ShopStock } from '../../source/catalog-data/products/product.schema';
import type { ShopData } from '../seed';
import type { StockPoint } from '../seed/shops.seed';
import type { Product } from './product';

/** A number from 0 up to 1 that looks random, but is always the same for the same arguments. */
const scatter = (...numbers: number[]) =>
  numbers.reduce((mixed, number) => (mixed + number * 0.754_877 + number ** 2 * 0.001_37) % 1, 0);

/**
 * Whether a shop has each size of a product in stock (1 or 0), by size code. No shop has a size that the whole chain
 * has sold out.
 */
function getRests({ trpoint, share }: StockPoint, product: Product, codes: Record<string, unknown>) {
  const isHeld = scatter(trpoint, product.id) < Math.sqrt(share);
  const sizes = Object.keys(product.sizes).filter((size) => codes[size]);
  return Object.fromEntries(
    sizes.map((size, position) => {
      const isSizeHeld = isHeld && scatter(trpoint, product.id, position) < Math.sqrt(share);
      return [codes[size], product.sizes[size]! > 0 && isSizeHeld ? 1 : 0];
    }),
  ) as ShopStock['rests'];
}

/** The stock of a product in the shops, by the id of their city. */
export function getStockByCity({ stock, sizesGrids }: ShopData, product: Product) {
  const codes = sizesGrids.find(({ id }) => id === product.sizesGridId)?.intersections ?? {};
  const byCity: Record<string, ShopStock[]> = {};
  for (const point of stock) {
    const { id, cityId, trpoint, pickup } = point;
    (byCity[cityId] ??= []).push({ id, trpoint, pickup, rests: getRests(point, product, codes) });
  }
  return byCity;
}
