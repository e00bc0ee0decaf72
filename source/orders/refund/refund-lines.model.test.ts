import { expect, it } from 'vitest';
import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import { getChosenProducts, getRefundSections } from './refund-lines.model';

const line = (articul: string, groupId: string, refundRequestId?: number | null) =>
  ({ articul, unique: articul, groupId, refundRequestId }) as RefundProduct;

const getSections = (products: RefundProduct[]) =>
  getRefundSections({ products, productsNotAvailableForReturn: [], delivery: [], possibleRefundReasons: [] });

it('separates groups, single products and products that are already in a refund', () => {
  const single = line('shoes', '1');
  const [shirt, trousers] = [line('shirt', '2', null), line('trousers', '2')];
  const [returned, left] = [line('cap', '3', 15), line('scarf', '3')];
  const [bag, belt] = [line('bag', ''), line('belt', '')];

  expect(getSections([shirt, single, returned, trousers, left, bag, belt])).toEqual({
    singleProducts: [single, left, bag, belt],
    productGroups: [{ groupId: '2', products: [shirt, trousers] }],
    productsAlreadyReturn: [returned],
    productsNotAvailableForReturn: [],
  });
});

it('lists the products ticked for a refund: single products, identified by index, then whole groups', () => {
  const [small, large] = [line('shirt', '1'), line('shirt', '2')];
  const first = [line('a', '10'), line('b', '10')];
  const second = [line('c', '9'), line('d', '9')];
  const sections = getSections([small, ...first, large, ...second]);

  const chosen = getChosenProducts(sections, { singles: [1], groups: ['9', '10'] });
  expect(chosen).toEqual([large, ...second, ...first]);
  expect(chosen[0]).toBe(large);
  expect(getChosenProducts(sections, { singles: [], groups: ['9'] })).toEqual(second);
});
