import { isPaymentOf } from '../core/delivery/payment-kind.model';
import type { Order } from './order.schema';

type Orders = Record<string, Order>;

const ORDER_STATUS_LEVEL_PACKING = 3;
const ORDER_STATUS_LEVEL_COMPLETED = 5;

/**
 * Returns the order number from a route's parameter. A link may contain anything, so the result is null if the value
 * can't be an order number.
 */
export function readOrderId(value: unknown): number | null {
  const id = typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;
  return Number.isSafeInteger(id) && (id as number) > 0 ? (id as number) : null;
}

/**
 * Whether the customer can pay the order now. Payments in a bank's app, on delivery and outside this app don't count.
 */
export const isPayable = ({ availableForPayment, paidType }: Pick<Order, 'availableForPayment' | 'paidType'>) =>
  availableForPayment && !isPaymentOf(paidType, 'bankApp', 'atDoor', 'elsewhere');

/** Whether the order is unpaid and was to be paid through a service that the chain no longer uses. */
export const isBeyondPayment = ({ paid, paidType }: Pick<Order, 'paid' | 'paidType'>) =>
  !paid && (paidType === 'fondy' || paidType === 'fondyToken');

/**
 * Whether the order has probably been cancelled. The server has no status for that, so the app looks for an order that
 * nobody has packed and that can be neither paid nor cancelled any more. This is a guess: an order to be paid on
 * delivery looks the same when the shop has just confirmed it.
 */
export const isCancelled = (order: Order) =>
  (order.statusLevel ?? 0) < ORDER_STATUS_LEVEL_PACKING &&
  !order.reverseAvailability &&
  !order.availableForPayment &&
  !order.repeatPayAvailability;

/** The tracking numbers of the order's parcels, in the server's sequence. */
export const getTrackingNumbers = ({ declarations }: Pick<Order, 'declarations'>) =>
  Array.isArray(declarations) ? declarations : Object.keys(declarations);

const isCompleted = ({ repeatPayAvailability, statusLevel, offline }: Order) =>
  !repeatPayAvailability && statusLevel === ORDER_STATUS_LEVEL_COMPLETED && !offline;

/** Splits the list into open and completed orders. Both parts keep the sequence of the list. */
export function separateOrdersByStatus(ordersList: number[], orders: Orders): [open: number[], completed: number[]] {
  if (Object.keys(orders).length === 0) return [[], []];
  const isDone = (id: number) => Boolean(orders[id] && isCompleted(orders[id]));
  return [ordersList.filter((id) => !isDone(id)), ordersList.filter(isDone)];
}

/** Returns the orders that the customer can still pay, now or after restoring the payment. */
export function filterUnpaidOrders(orders: Orders, ordersList: number[]): number[] {
  const [open] = separateOrdersByStatus(ordersList, orders);
  return open.filter((id) => {
    const order = orders[id];
    if (!order || order.paid) return false;
    return order.repeatPayAvailability || isPayable(order);
  });
}
