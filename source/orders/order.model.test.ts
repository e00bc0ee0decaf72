import { expect, it } from 'vitest';
import { filterUnpaidOrders, separateOrdersByStatus } from './order.model';
import type { Order } from './order.schema';

const order = (fields: Partial<Order> = {}) =>
  ({
    paidType: 'liqpay',
    availableForPayment: true,
    repeatPayAvailability: false,
    paid: false,
    offline: false,
    ...fields,
  }) as Order;

const completed = { statusLevel: 5 } as const;
const repeatable = { repeatPayAvailability: true };

it.each<[string, Partial<Order>, open: boolean, unpaid: boolean]>([
  ['that can be paid by card', {}, true, true],
  ['that can not be paid now', { availableForPayment: false }, true, false],
  ['that can be paid once more', { availableForPayment: false, ...repeatable }, true, true],
  ['to be paid on delivery', { paidType: 'COD' }, true, false],
  ['to be paid on delivery, or now after all', { paidType: 'COD', ...repeatable }, true, true],
  ['paid already', { paid: true, ...repeatable }, true, false],
  ['completed', completed, false, false],
  ['completed, that can be paid once more', { ...completed, ...repeatable }, true, true],
  ['completed in a shop', { ...completed, offline: true }, true, true],
])('judges an order %s', (_case, fields, isOpen, isUnpaid) => {
  const orders = { 7: order(fields) };
  expect(separateOrdersByStatus([7], orders)).toEqual(isOpen ? [[7], []] : [[], [7]]);
  expect(filterUnpaidOrders(orders, [7])).toEqual(isUnpaid ? [7] : []);
});

it('keeps the order of the list, and counts an order without a record as open but not as unpaid', () => {
  const orders = { 1: order(completed), 2: order(), 3: order() };
  expect(separateOrdersByStatus([3, 1, 9, 2], orders)).toEqual([[3, 9, 2], [1]]);
  expect(filterUnpaidOrders(orders, [3, 1, 9, 2])).toEqual([3, 2]);
  expect(separateOrdersByStatus([3], {})).toEqual([[], []]);
});
