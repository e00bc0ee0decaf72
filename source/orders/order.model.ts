import type { Order, OrderPaymentMethod } from './order.schema';

type Orders = Record<string, Order>;

const ORDER_STATUS_LEVEL_COMPLETED = 5;
/** Nothing of these is paid in the app by card. */
const PAID_ELSEWHERE: OrderPaymentMethod[] = ['monobank', 'COD', 'instant'];

const isCompleted = ({ repeatPayAvailability, statusLevel, offline }: Order) =>
  !repeatPayAvailability && statusLevel === ORDER_STATUS_LEVEL_COMPLETED && !offline;

/** The open and the completed orders, each in the order of the list. */
export function separateOrdersByStatus(ordersList: number[], orders: Orders): [open: number[], completed: number[]] {
  if (Object.keys(orders).length === 0) return [[], []];
  const isDone = (id: number) => Boolean(orders[id] && isCompleted(orders[id]));
  return [ordersList.filter((id) => !isDone(id)), ordersList.filter(isDone)];
}

/** Those that the customer can still pay, now or once more. */
export function filterUnpaidOrders(orders: Orders, ordersList: number[]): number[] {
  const [open] = separateOrdersByStatus(ordersList, orders);
  return open.filter((id) => {
    const order = orders[id];
    if (!order || order.paid) return false;
    return order.repeatPayAvailability || (order.availableForPayment && !PAID_ELSEWHERE.includes(order.paidType));
  });
}
