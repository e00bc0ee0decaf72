import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { CartItem } from '../../core/user/user.schema';
import type { PricedLine } from '../cart.schema';
import { isSameArticul } from '../store/cart-lines.model';

/**
 * A cart line that can be paid in parts. It has all fields of the product, but `name`, `sizes` and `salePrice` are
 * replaced as described below.
 */
export type PayPartsProduct = ProductCard & {
  /** With type and brand. */
  name: string;
  /** Only the line's size, with the number of pieces in the cart. */
  sizes: Record<string, number>;
  /** The server's price for one piece in this cart. */
  salePrice: number;
};

type PayPartsSources = {
  cart: readonly CartItem[] | null;
  cartProducts: Record<string, ProductCard | null> | null;
  /** The rows of the server's recalculation, if there is one. */
  recalculateProducts?: readonly PricedLine[];
  getFullName: (product: ProductCard) => string;
};

/**
 * Returns one entry for each line that the server lets the customer pay in parts, in the sequence of the cart; null
 * until the products of all these lines have loaded. Lines whose product can't be read are left out.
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

/** The size of the cart line. */
export const getLineSize = ({ sizes }: Pick<PayPartsProduct, 'sizes'>) => Object.keys(sizes)[0] ?? '';
