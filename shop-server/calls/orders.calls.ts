import { createOrderResponseSchema, fullOrdersSchema } from '../../source/orders/order.schema';
import { Refusal, route, type Call } from '../call';
import { placeOrder } from '../orders/place-order';

/** Whoever knows an order's number and phone may see it, signed in or not. */
function findOrder({ shop }: Call, orderId: string, phone: string) {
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

export const ordersRoutes = [
  route('GET /orders-service/', fullOrdersSchema, (call) =>
    call.text('id') ? findOrder(call, call.text('id'), call.text('phone')) : listOrders(call),
  ),
  route('POST /orders-service/', createOrderResponseSchema, placeOrder),
];
