import { appConfig } from '../core/config';
import { isPaymentOf, type PaymentOf } from '../core/delivery/payment-kind.model';
import { PAYMENT_LIQ_PAY } from '../core/delivery/payment.constants';
import type { Language } from '../core/languages/locales.constants';
import { links } from '../platform/links/links';

/** Opens the page of the chain's site on which an order is paid by card. */
function openOrderPayWithLiqPayLink(language: Language, orderId: number, phone: string) {
  // The values come from the server or the order form, so only digits and a leading "+" may get into the URL.
  const number = Math.trunc(orderId);
  const digits = phone.replace(/(?!^\+)\D/g, '');
  return links.open(`${appConfig.appUrl}/${language}/order/pay/${number}/${digits}/?isLiqPay=true&isApp=true`);
}

const PAGES: Record<PaymentOf<'payPage'>, typeof openOrderPayWithLiqPayLink> = {
  [PAYMENT_LIQ_PAY]: openOrderPayWithLiqPayLink,
};

/**
 * Opens the page for paying an order online. If the customer had chosen another way to pay, but the order can be paid
 * online after all, the page for card payments opens.
 */
export const openOrderPayPage = (payment: string, ...order: Parameters<typeof openOrderPayWithLiqPayLink>) =>
  PAGES[isPaymentOf(payment, 'payPage') ? payment : PAYMENT_LIQ_PAY](...order);
