import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { isBeyondPayment, isPayable } from '../order.model';
import type { Order } from '../order.schema';

type PayFields = Pick<Order, 'paid' | 'paidType' | 'availableForPayment' | 'repeatPayAvailability'>;

/**
 * What stands below the sums of an order: the way to pay and the time left for it, that time alone, or the way to pay
 * after it ran out.
 */
export function getPayArea(order: PayFields): 'pay' | 'timer' | 'repeat' | null {
  if (isBeyondPayment(order)) return null;
  if (isPayable(order)) return isPaymentOf(order.paidType, 'payPage') ? 'pay' : 'timer';
  return order.repeatPayAvailability ? 'repeat' : null;
}
