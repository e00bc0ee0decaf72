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

it("finds the server's answer for a cart line by product and size, and a price overrides a refusal", () => {
  const priced = row();
  const reply = { products: [row({ size: 'L' }), priced], productsNotAvailable: [row(), row({ id: 2 })] };

  expect(findLineAnswer(reply, { id: 1, size: 'M' })).toMatchObject({ pricedLine: priced, isRefused: false });
  expect(findLineAnswer(reply, { id: 2, size: 'M' })).toMatchObject({ pricedLine: undefined, isRefused: true });
  expect(findLineAnswer(reply, { id: 2, size: 'L' })).toMatchObject({ pricedLine: undefined, isRefused: false });
  expect(findLineAnswer(null, { id: 1, size: 'M' })).toMatchObject({ pricedLine: undefined, isRefused: false });
});

it('a product can be paid in parts if the server allows this for its first listed size', () => {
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
    "kopecks that floats can't represent exactly",
    row({ price: 1.1 }, { price: 3.3, total_gds_disc: 1 }),
    3,
    { startSumm: 3.3, isProductContainDiscount: false },
  ],
  ['a sold-out product', row({ errorCode: 1, amount: 0 }), 2, { isProductAvailable: false }],
  ['fewer pieces in stock than the customer wants', row({ errorCode: 1, amount: 1 }), 2, { isProductAvailable: true }],
  ['no price yet', undefined, 2, { isProductAvailable: true, isPriced: false, summ: 0 }],
])('returns sums and availability for a line with %s', (_case, pricedLine, amount, shown) => {
  expect(getCartLine(amount, { pricedLine, isRefused: false })).toMatchObject(shown);
});

const twoLeft = row({ errorCode: 1, amount: 2 });

it.each([
  ['more pieces than the shop has', { pricedLine: twoLeft }, 2],
  ['as many pieces as the shop has', { pricedLine: twoLeft, amount: 2 }, null],
  ['an amount that the server has not priced yet', { pricedLine: twoLeft, isAnswered: false }, null],
  ['taps that have not been written to the cart yet', { pricedLine: twoLeft, isChanging: true }, null],
  ['an answer without an error code', { pricedLine: row({ amount: 2 }) }, null],
  // A sold-out line isn't corrected to 0. It stays in the cart, shown as sold out, until the customer deletes it.
  ['a sold-out product', { pricedLine: row({ errorCode: 1, amount: 0 }) }, null],
  ['no answer', {}, null],
])('for a line with %s, the corrected amount is $2', (_case, line, corrected) => {
  expect(getCorrectedAmount({ amount: 3, isAnswered: true, isChanging: false, ...line })).toBe(corrected);
});
