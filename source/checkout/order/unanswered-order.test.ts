import { afterEach, expect, it, vi } from 'vitest';
import { createTestApp } from '../../../test-support/create-test-app';
import { stubPhone } from '../../../test-support/test-goods';
import { UNANSWERED_ORDER } from '../../core/delivery/delivery.constants';
import type { CreateOrderBody, Order } from '../../orders/order.schema';
import { createOrderStore } from '../../orders/store/order.provider';
import { findMadeOrder, orderOnce } from './unanswered-order';

afterEach(() => vi.unstubAllGlobals());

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

it('knows it also by what is left of an order that this app cannot read', async () => {
  stubPhone().storage.setItem(UNANSWERED_ORDER, JSON.stringify(unanswered));
  const made = { id: 7, date: '2026-12-27', phone: '+380931112233', reverseAvailability: true, products };
  const app = createTestApp({ 'GET /orders-service/': [{ ...made, statusLevel: 6, paidType: 'coins' }] });

  const { getOrderTraces, createOrder } = createOrderStore(app).getState();
  const ordering = { getOrderTraces, createOrder, products: [], orderBody: {} as CreateOrderBody, isCustomer: true };

  expect(await orderOnce(ordering)).toMatchObject({ id: 7, phone: made.phone, products: unanswered.products });
  expect(app.calls).toHaveLength(1);
});
