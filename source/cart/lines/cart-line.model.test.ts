import { expect, it } from 'vitest';
import type { PricedLine } from '../cart.schema';
import { findLineAnswer, getCartLine, getCorrectedAmount } from './cart-line.model';

type Payment = NonNullable<PricedLine['paymentData']>;

const row = (fields: Partial<PricedLine> = {}, payment: Partial<Payment> = {}): PricedLine => ({
  id: 1,
  size: 'M',
  price: 4000,
  paymentData: { price: 8000, total_gds_disc: 0, ...payment } as Payment,
  ...fields,
});

it('finds the answer by product and size, and calls a line refused only if it has no price', () => {
  const priced = row();
  const reply = { products: [row({ size: 'L' }), priced], productsNotAvailable: [row(), row({ id: 2 })] };

  expect(findLineAnswer(reply, { id: 1, size: 'M' })).toMatchObject({ pricedLine: priced, isRefused: false });
  expect(findLineAnswer(reply, { id: 2, size: 'M' })).toMatchObject({ pricedLine: undefined, isRefused: true });
  expect(findLineAnswer(reply, { id: 2, size: 'L' })).toMatchObject({ pricedLine: undefined, isRefused: false });
  expect(findLineAnswer(null, { id: 1, size: 'M' })).toMatchObject({ pricedLine: undefined, isRefused: false });
});

it('takes the offer to pay in parts from the first row of the product, whatever its size', () => {
  const products = [row({ size: 'L', monobankPay: true }), row({ monobankPay: false }), row({ id: 2 })];
  const isPayParts = (id: number) => findLineAnswer({ products }, { id, size: 'M' }).isPayParts;
  expect([1, 2, 3].map(isPayParts)).toEqual([true, false, false]);
});

it.each([
  ['no discount', row(), 2, { startSumm: 8000, summ: 8000, isProductContainDiscount: false }],
  [
    'a discount',
    row({}, { price: 5700, total_gds_disc: 2300 }),
    2,
    { startSumm: 8000, summ: 5700, isProductContainDiscount: true },
  ],
  [
    'a discount for fewer pieces than are wanted now',
    row({ amount: 2 }, { price: 5700, total_gds_disc: 2300 }),
    3,
    { startSumm: 8000, summ: 5700 },
  ],
  [
    'kopecks that binary numbers can not hold',
    row({ price: 1.1 }, { price: 3.3, total_gds_disc: 1 }),
    3,
    { startSumm: 3.3, isProductContainDiscount: false },
  ],
  ['none left of it', row({ errorCode: 1, amount: 0 }), 2, { isProductAvailable: false }],
  ['less left than asked for', row({ errorCode: 1, amount: 1 }), 2, { isProductAvailable: true }],
  ['no price yet', undefined, 2, { isProductAvailable: true, isPriced: false, summ: 0 }],
])('shows a line with %s', (_case, pricedLine, amount, shown) => {
  expect(getCartLine(amount, { pricedLine, isRefused: false })).toMatchObject(shown);
});

const twoLeft = row({ errorCode: 1, amount: 2 });

it.each([
  ['more than the shop has', { pricedLine: twoLeft }, 2],
  ['as much as the shop has', { pricedLine: twoLeft, amount: 2 }, null],
  ['an amount that waits for its answer', { pricedLine: twoLeft, isAnswered: false }, null],
  ['taps that are still to be written', { pricedLine: twoLeft, isChanging: true }, null],
  ['an answer without a code', { pricedLine: row({ amount: 2 }) }, null],
  // The line then shows as sold out, and the customer deletes it himself.
  ['nothing left', { pricedLine: row({ errorCode: 1, amount: 0 }) }, null],
  ['no answer', {}, null],
])('corrects a line with %s to %o', (_case, line, corrected) => {
  expect(getCorrectedAmount({ amount: 3, isAnswered: true, isChanging: false, ...line })).toBe(corrected);
});
