import { expect, it } from 'vitest';
import type { Order } from '../order.schema';
import { getPayArea } from './pay-area.model';

const payable = { availableForPayment: true };
const repeatable = { repeatPayAvailability: true };

it.each<[ReturnType<typeof getPayArea>, string, Partial<Order>]>([
  ['pay', 'to be paid by card', { paidType: 'liqpay', ...payable }],
  [
    'pay',
    'that can be paid by card, and whose payment can also be restored',
    { paidType: 'liqpay', ...payable, ...repeatable },
  ],
  ['timer', 'to be paid by a bank transfer', { paidType: 'details', ...payable }],
  ['repeat', 'whose time to pay has run out', { paidType: 'liqpay', ...repeatable }],
  ['repeat', 'whose payment in parts was not confirmed', { paidType: 'monobank', ...repeatable }],
  [
    'repeat',
    'that was to be paid on delivery but can be paid online after all',
    { paidType: 'COD', ...payable, ...repeatable },
  ],
  [null, 'to be paid on delivery', { paidType: 'COD', ...payable }],
  [null, 'whose payment in parts waits for the bank', { paidType: 'monobank', ...payable }],
  [null, 'to be paid outside this app', { paidType: 'instant', ...payable }],
  [null, 'that has been paid', { paidType: 'liqpay', paid: true }],
  [null, 'that was to be paid through a former payment service', { paidType: 'fondy', ...payable, ...repeatable }],
  [null, 'that was to be paid with a card saved at a former payment service', { paidType: 'fondyToken', ...payable }],
  ['timer', 'that was paid through a former payment service', { paidType: 'fondy', paid: true, ...payable }],
])('returns %s for an order %s', (area, _case, fields) => {
  const order = { paid: false, availableForPayment: false, repeatPayAvailability: false, ...fields } as Order;
  expect(getPayArea(order)).toBe(area);
});
