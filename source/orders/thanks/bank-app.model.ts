import { isPaymentOf, type PaymentOf } from '../../core/delivery/payment-kind.model';
import { PAYMENT_MONOBANK } from '../../core/delivery/payment.constants';
import type { RouteParams } from '../../routing/route.types';

export type BankAppPayment = PaymentOf<'bankApp'>;
type ThanksParams = RouteParams['successOrder'];

/**
 * For each payment method that needs a confirmation in a bank's app, the parameter that makes the thank-you screen
 * start the payment.
 */
const FLAGS = {
  [PAYMENT_MONOBANK]: 'isMonobankPayment',
} as const satisfies Record<BankAppPayment, keyof ThanksParams>;

/**
 * Returns the parameter that makes the thank-you screen start the payment. For payment methods that need no
 * confirmation in a bank's app, the result is empty.
 */
export const askForBankApp = (payment: string): Partial<ThanksParams> =>
  isPaymentOf(payment, 'bankApp') ? { [FLAGS[payment]]: true } : {};

export const findBankAppPayment = (params: ThanksParams) =>
  (Object.keys(FLAGS) as BankAppPayment[]).find((payment) => params[FLAGS[payment]]);
