import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { CartItem } from '../../core/user/user.schema';
import type { PricedLine } from '../cart.schema';
import { isSameArticul } from '../store/cart-lines.model';

/** A line that can be paid in parts: its product, with the line's own values laid over the record. */
export type PayPartsProduct = ProductCard & {
  /** With type and brand. */
  name: string;
  /** The line's alone, with its pieces. */
  sizes: Record<string, number>;
  /** Of one piece, as the server prices it in this cart. */
  salePrice: number;
};

type PayPartsSources = {
  cart: readonly CartItem[] | null;
  cartProducts: Record<string, ProductCard | null> | null;
  /** The rows of the server's answer, if there is one. */
  recalculateProducts?: readonly PricedLine[];
  getFullName: (product: ProductCard) => string;
};

/**
 * One entry for each line that the server lets a customer pay in parts, in the cart's order; null until all are known.
 * A product that can't be read has none.
 */
export function getPayPartsProducts({
  cart,
  cartProducts,
  recalculateProducts = [],
  getFullName,
}: PayPartsSources): PayPartsProduct[] | null {
  const offered = recalculateProducts.filter(({ monobankPay }) => monobankPay);
  const products = (cart ?? []).flatMap((line) => {
    const row = offered.find((each) => isSameArticul(each, line));
    const salePrice = row?.paymentData?.price_for_one;
    if (row?.id === undefined || salePrice === undefined) return [];
    const product = cartProducts?.[row.id];
    if (product === null) return [];
    return product ? { ...product, sizes: { [line.size]: line.amount }, name: getFullName(product), salePrice } : null;
  });
  return products.every((product) => product !== null) ? products : null;
}

/** The size of its line. */
export const getLineSize = ({ sizes }: Pick<PayPartsProduct, 'sizes'>) => Object.keys(sizes)[0] ?? '';
