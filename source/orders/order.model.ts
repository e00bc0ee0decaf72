import { isPaymentOf } from '../core/delivery/payment-kind.model';
import type { Order } from './order.schema';

type Orders = Record<string, Order>;

const ORDER_STATUS_LEVEL_PACKING = 3;
const ORDER_STATUS_LEVEL_COMPLETED = 5;

/** The number of an order that a route was opened for. A link may bring anything; what can't be one gives null. */
export function readOrderId(value: unknown): number | null {
  const id = typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;
  return Number.isSafeInteger(id) && (id as number) > 0 ? (id as number) : null;
}

/** Whether the customer can pay it by card now. */
export const isPayable = ({ availableForPayment, paidType }: Pick<Order, 'availableForPayment' | 'paidType'>) =>
  availableForPayment && !isPaymentOf(paidType, 'bankApp', 'atDoor', 'elsewhere');

/** It was to be paid through a service that the chain has left. */
export const isBeyondPayment = ({ paid, paidType }: Pick<Order, 'paid' | 'paidType'>) =>
  !paid && (paidType === 'fondy' || paidType === 'fondyToken');

/**
 * The server has no word for it: nobody packs the order, and it can be neither paid nor cancelled any more. An order on
 * receipt that the shop has just confirmed looks the same, so this is a guess.
 */
export const isCancelled = (order: Order) =>
  (order.statusLevel ?? 0) < ORDER_STATUS_LEVEL_PACKING &&
  !order.reverseAvailability &&
  !order.availableForPayment &&
  !order.repeatPayAvailability;

/** Of its parcels, in the server's order. */
export const getTrackingNumbers = ({ declarations }: Pick<Order, 'declarations'>) =>
  Array.isArray(declarations) ? declarations : Object.keys(declarations);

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
    return order.repeatPayAvailability || isPayable(order);
  });
}
