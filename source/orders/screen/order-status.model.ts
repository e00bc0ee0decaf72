import { getTrackingNumbers } from '../order.model';
import type { Order } from '../order.schema';

/** A text without a level is one that the shop writes for itself. */
export const hasStatus = ({
  statusLevel,
  statusText,
  offline,
}: Pick<Order, 'statusLevel' | 'statusText' | 'offline'>) =>
  statusLevel !== undefined || (typeof statusText !== 'string' && !offline);

type ParcelFields = Pick<Order, 'declarations' | 'offline' | 'availableForPayment' | 'repeatPayAvailability'>;

/** Nothing is on its way before it has been paid, or out of a shop. */
export const hasParcels = ({ offline, availableForPayment, repeatPayAvailability, ...order }: ParcelFields) =>
  !offline && !availableForPayment && !repeatPayAvailability && getTrackingNumbers(order).length > 0;
