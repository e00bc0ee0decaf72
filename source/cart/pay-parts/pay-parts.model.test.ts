import { expect, it } from 'vitest';
import { product } from '../../../test-support/test-goods';
import type { CartItem } from '../../core/user/user.schema';
import type { PricedLine } from '../cart.schema';
import { getPayPartsProducts } from './pay-parts.model';

const line = (fields: Partial<CartItem> = {}): CartItem => ({ id: 1, articul: 'A1', size: 'M', amount: 2, ...fields });
const row = (fields: Partial<PricedLine> = {}, price = 900): PricedLine => ({
  id: 1,
  articul: 'A1',
  size: 'M',
  monobankPay: true,
  paymentData: { price: 2 * price, price_for_one: price } as PricedLine['paymentData'],
  ...fields,
});

const cartProducts = {
  1: product(1, { articul: 'A1', name: 'Run', sizes: { M: 5, L: 3 }, price: 1000, salePrice: 950 }),
  2: product(2, { articul: 'B2', name: 'Walk' }),
};
const large = { size: 'L' };
const other = { id: 2, articul: 'B2' };

const getFullName = ({ name }: { name: string }) => `Shoes ${name}`;

it.each<[string, CartItem[] | null, PricedLine[], object[]]>([
  [
    'a line at the price of one piece',
    [line()],
    [row()],
    [{ id: 1, name: 'Shoes Run', sizes: { M: 2 }, salePrice: 900 }],
  ],
  [
    'two sizes in the sequence of the cart',
    [line(large), line()],
    [row(), row(large)],
    [{ sizes: { L: 2 } }, { sizes: { M: 2 } }],
  ],
  ['a line at the price of its first row, if it has two', [line()], [row({}, 700), row()], [{ salePrice: 700 }]],
  [
    'only the lines that the server marks',
    [line(), line(other)],
    [row({ monobankPay: false }), row(other)],
    [{ id: 2 }],
  ],
  ['no line if the row is for another size', [line(large)], [row()], []],
  ['no line if the row lacks the price of one piece', [line()], [row({ paymentData: undefined })], []],
  ['no line if the row lacks the product id', [line()], [row({ id: undefined })], []],
  ['nothing before the cart has been read', null, [row()], []],
])('for payment in parts, offers %s', (_case, cart, recalculateProducts, offered) => {
  const products = getPayPartsProducts({ cart, cartProducts, recalculateProducts, getFullName });
  expect(products).toMatchObject(offered);
  expect(products).toHaveLength(offered.length);
});

it('the list of products for payment in parts is null until all of them have loaded', () => {
  const [cart, recalculateProducts] = [
    [line(), line(other)],
    [row(), row(other)],
  ];
  const { 1: known } = cartProducts;
  expect(getPayPartsProducts({ cart, cartProducts: { 1: known }, recalculateProducts, getFullName })).toBeNull();
});
