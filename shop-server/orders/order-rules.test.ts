import { addMinutes } from 'date-fns';
import { expect, it } from 'vitest';
import { createData } from '../seed';
import type { KeptOrder } from '../seed/orders.seed';
import { getRefusals, readOrder } from './order-rules';

const now = new Date();
const { orders } = createData(now);
const find = (id: number) => orders.find((order) => order.id === id)!;

type Refusals = ReturnType<typeof getRefusals>;
type Codes = [Refusals['payByCard'], Refusals['payInParts'], Refusals['restorePayment'], Refusals['cancel']];

it.each<[string, id: number, minutes: number, codes: Codes, change?: Partial<KeptOrder>]>([
  ['by card', 1001, 0, [null, 4001, 40046, null]],
  ['by card, a moment before its time is over', 1001, 14.99, [null, 4001, 40046, null]],
  ['by card, its time over', 1001, 15, [40034, 4001, null, null]],
  ['by card, paid', 1006, 0, [40010, 40010, 40050, 400]],
  ['by card, without an end of its time', 1001, 60, [null, 4001, 40046, null], { payUntil: undefined }],
  ['in parts', 1001, 0, [4001, null, 40046, null], { paidType: 'monobank' }],
  ['in parts, its time over', 1014, 0, [4001, 40034, null, null]],
  ['in parts, waiting for the bank', 1004, 60, [4001, 40045, 40046, null]],
  ['by a bank transfer, its time over', 1013, 15, [4001, 4001, 40044, 400]],
  ['on receipt', 1005, 0, [4001, 4001, 40039, 400]],
  ['by a service of former times', 1003, 0, [4001, 4001, 40043, 400]],
  ['never, for it is cancelled', 1011, 0, [40012, 40012, 40050, 400]],
  ['never, for the money went back', 1012, 0, [40047, 40047, 40050, 400]],
])('an order to be paid %s', (_, id, minutes, [payByCard, payInParts, restorePayment, cancel], change) => {
  expect(getRefusals({ ...find(id), ...change }, addMinutes(now, minutes))).toEqual({
    payByCard,
    payInParts,
    restorePayment,
    cancel,
  });
});

it.each([
  [0, '15:00'],
  [0.5, '14:30'],
  [14.9, '0:06'],
  [15, null],
])('counts down the time to pay: after %d minutes it shows %s', (minutes, payTimer) => {
  const moment = new Date(now.getTime() + minutes * 60_000);
  expect(readOrder(find(1001), moment)).toMatchObject({ payTimer, availableForPayment: payTimer !== null });
});

it('adds up in every order, with the discount of the club card', () => {
  for (const order of orders) {
    const sum = (key: 'totalPrice' | 'totalFinishPrice') =>
      order.products.reduce((total, line) => total + line[key], 0);
    const { discountRevaluation, discountPromotion, discountCard, discountTotal } = order;
    expect(order).toMatchObject({ totalPrice: sum('totalPrice'), totalFinishPrice: sum('totalFinishPrice') });
    expect(order.totalPrice - order.totalFinishPrice).toBe(discountTotal);
    expect(discountRevaluation + discountPromotion + discountCard).toBe(discountTotal);
  }
  expect(find(1001)).toMatchObject({ totalFinishPrice: 2850, discountCard: 150 });
});
