import { ordersListSchema } from '../../source/orders/order.schema';
import { route } from '../call';

export const ordersRoutes = [
  route('GET /orders-service/', ordersListSchema, (call) => {
    const { shop, customer } = call;
    const withPaid = call.text('withPaid') !== 'false';
    return shop.data.orders.filter(({ userId, paid }) => userId === customer.id && (withPaid || !paid));
  }),
];
