import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { CartItem } from '../../core/user/user.schema';
import type { PricedLine } from '../cart.schema';

/** The same text for the same lines in the same order; null for a cart that has not been read yet. */
export const convertCartToPrimitive = (cart: readonly CartItem[] | null) =>
  cart && cart.map(({ articul, size, amount }) => [articul, size, amount].join('_')).join('___');

/** The priced lines as a call takes them that wants lines. */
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

/** The product of which one piece costs most; of equally dear ones the first. One that can't be read does not count. */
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
