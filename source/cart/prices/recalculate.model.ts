import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { CartItem } from '../../core/user/user.schema';
import type { PricedLine } from '../cart.schema';

/**
 * Converts the cart to a string, which is the same for the same lines in the same sequence; null for a cart that has
 * not been read yet.
 */
export const convertCartToPrimitive = (cart: readonly CartItem[] | null) =>
  cart && cart.map(({ articul, size, amount }) => [articul, size, amount].join('_')).join('___');

/** Converts the server's priced lines to cart items, as other server calls expect them. */
export const convertRecalculateProductsToCartFormat = ({
  recalculateProducts = [],
}: {
  recalculateProducts?: PricedLine[];
}): CartItem[] =>
  recalculateProducts.flatMap(({ id, articul, size, amount }) =>
    id !== undefined && articul !== undefined && size !== undefined && amount !== undefined
      ? { id, articul, size, amount }
      : [],
  );

/**
 * The product with the highest price per piece, or the first one if several cost the same. Products that are null in
 * `products` don't count: the server returned no readable data for them.
 */
export function getProductWithMaxPrice(
  rows: PricedLine[] | undefined,
  products: Record<string, ProductCard | null> | null | undefined,
): ProductCard | null | undefined {
  const getPrice = (row?: PricedLine) => row?.paymentData?.price_for_one ?? 0;
  const dearest = (rows ?? [])
    .filter(({ id = '' }) => products?.[id] !== null)
    .reduce<PricedLine | undefined>((held, row) => (getPrice(row) > getPrice(held) ? row : held), undefined);
  return products?.[dearest?.id ?? ''];
}
