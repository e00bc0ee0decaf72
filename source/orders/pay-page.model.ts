import { appConfig } from '../core/config';
import type { Language } from '../core/languages/locales.constants';
import { links } from '../platform/links/links';

/** Opens the page of the chain's site on which an order is paid by card. */
export function openOrderPayWithLiqPayLink(language: Language, orderId: number, phone: string) {
  // An answer or a link may have brought them, so no other character gets into the address.
  const number = Math.trunc(orderId);
  const digits = phone.replace(/(?!^\+)\D/g, '');
  return links.open(`${appConfig.appUrl}/${language}/order/pay/${number}/${digits}/?isLiqPay=true&isApp=true`);
}
