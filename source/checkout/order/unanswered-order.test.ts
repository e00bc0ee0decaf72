import { expect, it } from 'vitest';
import type { Order } from '../../orders/order.schema';
import { findMadeOrder } from './unanswered-order';

const line = (articul: string, size: string, amount: number) => ({ id: 1, articul, size, amount });
const unanswered = { products: [line('A1', 'M', 2), line('B2', '27', 1)], time: +new Date(2026, 11, 27, 9) };
const products = [...unanswered.products].reverse() as unknown as Order['products'];

it.each<[string, Partial<Order>, boolean]>([
  ['of the same lines', {}, true],
  ['with a date alone', { date: '2026-12-27' }, true],
  ['that is older', { date: '2026-12-26 23:59:00' }, false],
  ['that he has cancelled', { reverseAvailability: false }, false],
  ['of other amounts', { products: products.map((each) => ({ ...each, amount: 1 })) }, false],
  ['with a line more', { products: [...products, { ...products[0]!, size: 'L' }] }, false],
])('knows whether an order %s is the one', (_, fields, isIt) => {
  const order = { id: 7, date: '2026-12-27 08:00:00', reverseAvailability: true, products, ...fields } as Order;
  expect(findMadeOrder(unanswered, [order])?.id).toBe(isIt ? 7 : undefined);
});
