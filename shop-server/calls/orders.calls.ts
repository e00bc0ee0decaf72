import { createHash, randomUUID } from 'node:crypto';
import { z } from 'zod';
import { isPaymentOf } from '../../source/core/delivery/payment-kind.model';
import {
  createOrderResponseSchema,
  fullOrdersSchema,
  getLiqPayCredentialsSchema,
  orderPayReponseSchema,
  orderRepeatPaySchema,
  orderStatusSchema,
} from '../../source/orders/order.schema';
import { orderRefundProductsSchema, refundBodySchema } from '../../source/orders/refund.schema';
import { nameSchema } from '../accounts/fields';
import { Refusal, route, type Call } from '../call';
import { giveBackToStock } from '../orders/order-goods';
import { getRefusals, readOrder, refusals } from '../orders/order-rules';
import { awaitsBank, awaitsPayment, cancelled, paid } from '../orders/order-states';
import { placeOrder } from '../orders/place-order';
import { addRefundRequest, chooseRefundLines, getRefundAvailability } from '../orders/refunds';

const NOT_FOUND = 4041;
const WRONG_NUMBER = 4001;

/** Whoever knows an order's number and phone may see it, signed in or not. */
function findOrderByPhone({ shop }: Call, orderId: string, phone: string) {
  if (!/^\d+$/.test(orderId)) throw new Refusal(WRONG_NUMBER);
  const order = shop.data.orders.find(({ id }) => String(id) === orderId);
  if (!order) return [];
  if (order.phone !== phone) throw new Refusal(4002);
  return [order];
}

function listOrders(call: Call) {
  const { shop, customer } = call;
  const withPaid = call.text('withPaid') !== 'false';
  return shop.data.orders.filter(({ userId, paid }) => userId === customer.id && (withPaid || !paid));
}

/**
 * The order whose number is in the path. If `foreign` is set, an order of another account is refused with this code.
 */
function getOrder({ shop, params, visitor }: Call, codes: { unknown?: number; foreign?: number } = {}) {
  const order = shop.data.orders.find(({ id }) => String(id) === params.orderId);
  if (!order) throw new Refusal(codes.unknown ?? NOT_FOUND);
  if (codes.foreign && order.userId !== null && order.userId !== visitor?.id) throw new Refusal(codes.foreign);
  return order;
}

function refuse(code: number | null) {
  if (code !== null) throw new Refusal(code);
}

const reasonSchema = z.object({ reason: z.object({ id: z.string(), reason: z.string().trim().min(1) }) });

const paymentSchema = z.object({ paidType: z.string().refine((paidType) => isPaymentOf(paidType, 'bankApp')) });
const ANOTHER_CUSTOMERS_ORDER = 4004;

const refundFormSchema = refundBodySchema.extend({
  name: nameSchema,
  surname: nameSchema,
  middlename: nameSchema,
  email: z.email(),
  enteredCorrectly: z.literal(true),
  approveRefundCard: z.literal(true),
  approveRefundConditions: z.literal(true),
});
const refundFieldCodes = {
  missing: 40013,
  name: 4002,
  surname: 4003,
  middlename: 4004,
  email: 4005,
  reason: 4006,
  enteredCorrectly: 4007,
  approveRefundCard: 4008,
  approveRefundConditions: 4009,
};

export const ordersRoutes = [
  route('GET /orders-service/', fullOrdersSchema, (call) => {
    const orders = call.text('id') ? findOrderByPhone(call, call.text('id'), call.text('phone')) : listOrders(call);
    return orders.map((order) => readOrder(order, call.shop.now()));
  }),
  route('POST /orders-service/', createOrderResponseSchema, placeOrder),
  route('GET /order-service/statuses/:orderId/', orderStatusSchema, (call) => {
    const { declarations, statusColor, statusText, statusLevel } = readOrder(getOrder(call), call.shop.now());
    return { declarations, statusColor, statusText, statusLevel };
  }),

  route('POST /order-service/reverse/:orderId/', null, (call) => {
    const { shop } = call;
    const order = getOrder(call, { foreign: 4031 });
    const { reason } = call.body(reasonSchema, refusals.notCancelable);
    if (!shop.data.settings.ordersCancelReasons.some(({ id }) => id === reason.id))
      throw new Refusal(refusals.notCancelable);
    refuse(getRefusals(order, shop.now()).cancel);
    giveBackToStock(shop.data, order);
    Object.assign(order, cancelled, { paidStatus: order.paid ? 'reverse' : 'unknown' });
  }),

  // Pay in parts: the bank's app asks the customer to confirm.
  route('POST /orders-service/pay/:orderId/', orderPayReponseSchema, (call) => {
    const order = getOrder(call);
    if (!call.visitor) throw new Refusal(4006);
    if (order.userId === null) throw new Refusal(4005);
    if (order.userId !== call.visitor.id) throw new Refusal(ANOTHER_CUSTOMERS_ORDER);
    call.body(paymentSchema, refusals.otherPaymentType);
    refuse(getRefusals(order, call.shop.now()).payInParts);
    Object.assign(order, awaitsBank);
    return { response_status: 'success' as const, token: randomUUID() };
  }),
  route('POST /order-service/repeatPay/:orderId/', orderRepeatPaySchema, (call) => {
    const order = getOrder(call);
    const now = call.shop.now();
    refuse(getRefusals(order, now).restorePayment);
    Object.assign(order, awaitsPayment(now));
    return 'ok';
  }),

  // Payment by card without the site's payment page. The first call returns the sum to pay, signed for the card
  // service. The second receives the service's answer.
  route('POST /orders-service/pay/liqpay/:orderId/', getLiqPayCredentialsSchema, (call) => {
    const order = getOrder(call, { unknown: WRONG_NUMBER, foreign: 4031 });
    refuse(getRefusals(order, call.shop.now()).payByCard);
    const payment = { orderId: order.id, amount: order.totalFinishPrice, currency: 'UAH' };
    const data = Buffer.from(JSON.stringify(payment)).toString('base64');
    return { data, signature: createHash('sha256').update(data).digest('base64') };
  }),
  route('POST /payment/checkout/order/:orderId/', null, (call) => {
    const order = getOrder(call, { foreign: ANOTHER_CUSTOMERS_ORDER });
    call.body(z.object({ data: z.looseObject({}) }), 40038);
    refuse(getRefusals(order, call.shop.now()).payByCard);
    Object.assign(order, paid);
  }),

  route('GET /order-service/:orderId/refundAvailability/', orderRefundProductsSchema, (call) => {
    const { shop, customer } = call;
    const order = getOrder(call);
    if (order.userId !== customer.id) throw new Refusal(NOT_FOUND);
    return getRefundAvailability(shop.data, order, shop.now());
  }),
  route('POST /order-service/:orderId/refund/', null, (call) => {
    const { shop, customer } = call;
    const order = getOrder(call, { unknown: WRONG_NUMBER });
    if (order.userId !== customer.id) throw new Refusal(4031);
    const form = call.fields(refundFormSchema, refundFieldCodes);
    if (!order.refundAvailability) throw new Refusal(40021);
    const lines = chooseRefundLines(getRefundAvailability(shop.data, order, shop.now()), form.products);
    addRefundRequest(shop.data, order, lines, form, shop.now());
  }),
];
