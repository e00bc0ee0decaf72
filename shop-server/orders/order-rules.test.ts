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
  ['to be paid by card', 1001, 0, [null, 4001, 40046, null]],
  ['to be paid by card, just before the time to pay is over', 1001, 14.99, [null, 4001, 40046, null]],
  ['to be paid by card, when the time to pay is over', 1001, 15, [40034, 4001, null, null]],
  ['already paid by card', 1006, 0, [40010, 40010, 40050, 400]],
  ['to be paid by card, without a time limit', 1001, 60, [null, 4001, 40046, null], { payUntil: undefined }],
  ['to be paid in parts', 1001, 0, [4001, null, 40046, null], { paidType: 'monobank' }],
  ['to be paid in parts, when the time to pay is over', 1014, 0, [4001, 40034, null, null]],
  ['to be paid in parts, while the bank waits for the customer', 1004, 60, [4001, 40045, 40046, null]],
  ['to be paid by bank transfer, when the time to pay is over', 1013, 15, [4001, 4001, 40044, 400]],
  ['to be paid on receipt', 1005, 0, [4001, 4001, 40039, 400]],
  ['to be paid through a service that the shop no longer uses', 1003, 0, [4001, 4001, 40043, 400]],
  ['that is cancelled', 1011, 0, [40012, 40012, 40050, 400]],
  ['whose money was refunded', 1012, 0, [40047, 40047, 40050, 400]],
])(
  'decides about payment and cancellation of an order %s',
  (_, id, minutes, [payByCard, payInParts, restorePayment, cancel], change) => {
    expect(getRefusals({ ...find(id), ...change }, addMinutes(now, minutes))).toEqual({
      payByCard,
      payInParts,
      restorePayment,
      cancel,
    });
  },
);

it.each([
  [0, '15:00'],
  [0.5, '14:30'],
  [14.9, '0:06'],
  [15, null],
])('counts down the time to pay: after %d minutes it shows %s', (minutes, payTimer) => {
  const moment = new Date(now.getTime() + minutes * 60_000);
  expect(readOrder(find(1001), moment)).toMatchObject({ payTimer, availableForPayment: payTimer !== null });
});

it('seeds only orders whose sums add up, including the discount of the club card', () => {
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
