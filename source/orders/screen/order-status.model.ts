import { getTrackingNumbers } from '../order.model';
import type { Order } from '../order.schema';

/**
 * Whether to show the order's status. A `statusText` without a `statusLevel` is a note that the shop writes for itself.
 */
export const hasStatus = ({
  statusLevel,
  statusText,
  offline,
}: Pick<Order, 'statusLevel' | 'statusText' | 'offline'>) =>
  statusLevel !== undefined || (typeof statusText !== 'string' && !offline);

type ParcelFields = Pick<Order, 'declarations' | 'offline' | 'availableForPayment' | 'repeatPayAvailability'>;

/**
 * Whether to show the order's parcels. Nothing is shipped while an online payment is due, or after a purchase in a
 * shop.
 */
export const hasParcels = ({ offline, availableForPayment, repeatPayAvailability, ...order }: ParcelFields) =>
  !offline && !availableForPayment && !repeatPayAvailability && getTrackingNumbers(order).length > 0;
