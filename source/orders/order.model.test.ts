import { expect, it } from 'vitest';
import { filterUnpaidOrders, getTrackingNumbers, readOrderId, separateOrdersByStatus } from './order.model';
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
  ['whose payment can be restored', { availableForPayment: false, ...repeatable }, true, true],
  ['to be paid on delivery', { paidType: 'COD' }, true, false],
  ['to be paid on delivery but also payable online', { paidType: 'COD', ...repeatable }, true, true],
  ['that has been paid', { paid: true, ...repeatable }, true, false],
  ['that is completed', completed, false, false],
  ['that is completed but has a restorable payment', { ...completed, ...repeatable }, true, true],
  ['that was completed in a shop', { ...completed, offline: true }, true, true],
])('knows whether an order %s counts as open and as unpaid', (_case, fields, isOpen, isUnpaid) => {
  const orders = { 7: order(fields) };
  expect(separateOrdersByStatus([7], orders)).toEqual(isOpen ? [[7], []] : [[], [7]]);
  expect(filterUnpaidOrders(orders, [7])).toEqual(isUnpaid ? [7] : []);
});

it('keeps the sequence of the order list, and counts an order without data as open but not as unpaid', () => {
  const orders = { 1: order(completed), 2: order(), 3: order() };
  expect(separateOrdersByStatus([3, 1, 9, 2], orders)).toEqual([[3, 9, 2], [1]]);
  expect(filterUnpaidOrders(orders, [3, 1, 9, 2])).toEqual([3, 2]);
  expect(separateOrdersByStatus([3], {})).toEqual([[], []]);
});

it.each([
  [1001, 1001],
  ['1001', 1001],
  ['0012', 12],
  [0, null],
  [-3, null],
  [1.5, null],
  [NaN, null],
  ['', null],
  ['12a', null],
  ['1e3', null],
  ['../pay', null],
  ['99999999999999999999', null],
  [undefined, null],
])('reads the number of an order from %j: %j', (value, id) => {
  expect(readOrderId(value)).toBe(id);
});

it('reads the tracking numbers from a list or from the keys of an object', () => {
  const parcel = { declarationNumber: '', declarationStatus: null, declarationStateCode: 5 };
  expect(getTrackingNumbers({ declarations: ['28', '11'] })).toEqual(['28', '11']);
  expect(getTrackingNumbers({ declarations: { a28: parcel, a11: parcel } })).toEqual(['a28', 'a11']);
});
