import { expect, it } from 'vitest';
import type { Order } from '../order.schema';
import { getPayArea } from './pay-area.model';

const payable = { availableForPayment: true };
const repeatable = { repeatPayAvailability: true };

it.each<[ReturnType<typeof getPayArea>, string, Partial<Order>]>([
  ['pay', 'to be paid by card', { paidType: 'liqpay', ...payable }],
  ['pay', 'to be paid now, and once more', { paidType: 'liqpay', ...payable, ...repeatable }],
  ['timer', 'to be paid by a bank transfer', { paidType: 'details', ...payable }],
  ['repeat', 'whose time to pay ran out', { paidType: 'liqpay', ...repeatable }],
  ['repeat', 'in parts that was not confirmed', { paidType: 'monobank', ...repeatable }],
  ['repeat', 'on delivery that can be paid after all', { paidType: 'COD', ...payable, ...repeatable }],
  [null, 'paid on delivery', { paidType: 'COD', ...payable }],
  [null, 'in parts that awaits the bank', { paidType: 'monobank', ...payable }],
  [null, 'of a shop', { paidType: 'instant', ...payable }],
  [null, 'with nothing left to pay', { paidType: 'liqpay', paid: true }],
  [null, 'of the service that has gone', { paidType: 'fondy', ...payable, ...repeatable }],
  [null, 'of a card kept by that service', { paidType: 'fondyToken', ...payable }],
  ['timer', 'that this service was paid for', { paidType: 'fondy', paid: true, ...payable }],
])('gives %s for an order %s', (area, _case, fields) => {
  const order = { paid: false, availableForPayment: false, repeatPayAvailability: false, ...fields } as Order;
  expect(getPayArea(order)).toBe(area);
});
