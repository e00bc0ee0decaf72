import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { isBeyondPayment, isPayable } from '../order.model';
import type { Order } from '../order.schema';

type PayFields = Pick<Order, 'paid' | 'paidType' | 'availableForPayment' | 'repeatPayAvailability'>;

/**
 * What to show below the sums of an order: the payment button with the remaining time (`pay`), only the remaining time
 * (`timer`), or the button that restores the payment after the time has run out (`repeat`).
 */
export function getPayArea(order: PayFields): 'pay' | 'timer' | 'repeat' | null {
  if (isBeyondPayment(order)) return null;
  if (isPayable(order)) return isPaymentOf(order.paidType, 'payPage') ? 'pay' : 'timer';
  return order.repeatPayAvailability ? 'repeat' : null;
}
