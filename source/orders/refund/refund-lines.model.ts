import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import type { RefundAvailability } from '../refund.schema';

export type RefundGroup = { groupId: string; products: RefundProduct[] };

export type RefundSections = {
  /** Each goes back by itself. */
  singleProducts: RefundProduct[];
  /** Each goes back only as a whole. */
  productGroups: RefundGroup[];
  productsAlreadyReturn: RefundProduct[];
  productsNotAvailableForReturn: RefundProduct[];
};

/** In the order in which the customer ticked them. */
export type RefundChoice = {
  /** Places among the single products: two sizes of a product have nothing else that tells them apart for sure. */
  singles: number[];
  groups: string[];
};

/** The server names no sections; they follow from what it says of each line. */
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

/** What goes back: the single products, then all of each group. */
export const getChosenProducts = (
  { singleProducts, productGroups }: Pick<RefundSections, 'singleProducts' | 'productGroups'>,
  { singles, groups }: RefundChoice,
): RefundProduct[] => [
  ...singles.flatMap((place) => singleProducts[place] ?? []),
  ...groups.flatMap((id) => productGroups.find(({ groupId }) => groupId === id)?.products ?? []),
];
