import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import type { RefundAvailability } from '../refund.schema';

export type RefundGroup = { groupId: string; products: RefundProduct[] };

export type RefundSections = {
  /** Products that can be returned separately. */
  singleProducts: RefundProduct[];
  /** Groups of products that can only be returned together. */
  productGroups: RefundGroup[];
  productsAlreadyReturn: RefundProduct[];
  productsNotAvailableForReturn: RefundProduct[];
};

/** The ticked products and groups, in the sequence in which the customer ticked them. */
export type RefundChoice = {
  /** Indexes in `singleProducts`: nothing else reliably distinguishes two sizes of a product. */
  singles: number[];
  groups: string[];
};

/**
 * Sorts the order's lines into sections. The server doesn't name sections, so they are derived from the fields of each
 * line.
 */
export function getRefundSections({ products, productsNotAvailableForReturn }: RefundAvailability): RefundSections {
  const isInRefund = ({ refundRequestId }: RefundProduct) => typeof refundRequestId === 'number';
  const open = products.filter((product) => !isInRefund(product));

  const bundles = new Map<string, RefundProduct[]>();
  for (const product of open) bundles.set(product.groupId, [...(bundles.get(product.groupId) ?? []), product]);
  const isGroup = (groupId: string) => groupId !== '' && bundles.get(groupId)!.length > 1;

  return {
    singleProducts: open.filter(({ groupId }) => !isGroup(groupId)),
    productGroups: [...bundles]
      .filter(([groupId]) => isGroup(groupId))
      .map(([groupId, products]) => ({ groupId, products })),
    productsAlreadyReturn: products.filter(isInRefund),
    productsNotAvailableForReturn,
  };
}

/** Returns the ticked products: first the single products, then all products of each group. */
export const getChosenProducts = (
  { singleProducts, productGroups }: Pick<RefundSections, 'singleProducts' | 'productGroups'>,
  { singles, groups }: RefundChoice,
): RefundProduct[] => [
  ...singles.flatMap((place) => singleProducts[place] ?? []),
  ...groups.flatMap((id) => productGroups.find(({ groupId }) => groupId === id)?.products ?? []),
];
