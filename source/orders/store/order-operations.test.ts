import { expect, it } from 'vitest';
import { createTestApp, refusal, type TestCall } from '../../../test-support/create-test-app';
import { customerA } from '../../../test-support/test-shop';
import { PermissionError } from '../../core/errors/errors';
import type { RefundBody } from '../refund.schema';
import { createOrderStore, type OrderContext } from './order.provider';

const phone = '+380931112233';
const reason = { id: 'anotherReason', reason: 'Передумала' };
const refundData = { reason: 'deffect' } as RefundBody;
const payInParts = { orderId: 15, paidType: 'monobank', byToken: true };
const ORDER = 'GET /orders-service/';
const CANCEL = 'POST /order-service/reverse/:orderId/';
const PAY = 'POST /orders-service/pay/:orderId/';
const RESTORE = 'POST /order-service/repeatPay/:orderId/';

type Operate = (store: OrderContext) => Promise<unknown>;

/** Calls an operation of a new store. The mocked server answers only this route. */
async function run(route: string, answer: unknown, operate: Operate) {
  const app = createTestApp({ [route]: answer });
  const store = createOrderStore(app);
  const result = await operate(store.getState());
  return { result, store, sent: app.calls.map(({ path, body }) => [path, body]) };
}

const paid = { response_status: 'success' };

it.each<[path: string, body: unknown, route: string, answer: unknown, Operate]>([
  ['/order-service/reverse/15/', { reason }, CANCEL, null, (store) => store.declineOrder({ orderId: 15, reason })],
  [
    '/orders-service/pay/15/',
    { paidType: 'monobank', byToken: true },
    PAY,
    paid,
    (store) => store.initializeOrderPayment(payInParts),
  ],
  [
    '/orders-service/pay/15/',
    { paidType: 'monobank' },
    PAY,
    paid,
    (store) => store.initializeOrderPayment({ ...payInParts, byToken: false }),
  ],
  ['/order-service/repeatPay/15/', undefined, RESTORE, '', (store) => store.restoreOrderPayment({ orderId: 15 })],
  [
    '/payment/checkout/order/15/',
    { data: 'fondy' },
    'POST /payment/checkout/order/:orderId/',
    null,
    (store) => store.checkoutOrder({ orderId: 15, fondyDataModel: 'fondy', liqpayDataModel: 'liqpay' }),
  ],
  [
    '/order-service/15/refund/',
    refundData,
    'POST /order-service/:orderId/refund/',
    null,
    (store) => store.createRefund({ orderId: 15, refundData }),
  ],
])('posts to %s with the body %o', async (path, body, route, answer, operate) => {
  const { sent } = await run(route, answer, operate);
  expect(sent).toEqual([[path, body]]);
});

it('finds no order in an empty list', async () => {
  const { result, store, sent } = await run(ORDER, [], ({ getOrder }) => getOrder({ id: 15, phone }));
  expect(sent).toEqual([['/orders-service/?id=15&phone=%2B380931112233&withPaid=true', undefined]]);
  expect([result, store.getState().order]).toEqual([null, null]);
});

it.each([
  ['a customer whose session has ended', customerA],
  ['a guest', null],
])('rejects instead of returning an empty list of orders for %s', async (_, session) => {
  const answer = ({ headers }: TestCall) => (headers.Authorization ? new PermissionError('Access denied') : []);
  const operate: Operate = ({ getBriefOrders }) => getBriefOrders(session);
  await expect(run(ORDER, answer, operate)).rejects.toMatchObject({ name: 'PermissionError' });
});

// The same error code means something different for each operation.
it.each<[string, number, Operate, string]>([
  [ORDER, 4001, (store) => store.getOrder({ id: 15, phone }), 'Некоректний номер телефону або id замовлення'],
  [CANCEL, 4031, (store) => store.declineOrder({ orderId: 15, reason }), 'Авторизуйтесь під аккаунтом'],
  [PAY, 40044, (store) => store.initializeOrderPayment(payInParts), 'Ви вже оплатили це замовлення'],
  [PAY, 40045, (store) => store.initializeOrderPayment(payInParts), 'Оплату вже сформовано'],
  [RESTORE, 40045, (store) => store.restoreOrderPayment({ orderId: 15 }), 'Час оплати замовлення (15хв) закінчився'],
  [RESTORE, 1, (store) => store.restoreOrderPayment({ orderId: 15 }), 'Не вдалося повторно провести оплату'],
])('explains why %s was refused with code %i', async (route, code, operate, message) => {
  await expect(run(route, refusal(code), operate)).rejects.toThrow(message);
});
