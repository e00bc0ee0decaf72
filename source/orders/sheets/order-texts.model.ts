import type { I18n } from '@lingui/core';
import type { OrderProduct } from '../../catalog-data/products/order-product.schema';
import {
  MEEST_POST_ID,
  NOVA_POST_ID,
  PICKUP_SHOP_ID,
  UKR_POST_ID,
  type DeliveryCompany,
} from '../../core/delivery/delivery.constants';
import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import type { OrderPaymentMethod } from '../order.schema';

/**
 * Returns the text for a payment method: empty if nobody has chosen one, and the server's own value if the app has no
 * text.
 */
export function convertPaymentMethodToText(i18n: I18n, paidType: OrderPaymentMethod): string {
  switch (paidType) {
    case 'monobank':
      return i18n._('5PJE1Q'); // Monobank частинами
    case 'COD':
    case 'outletPay':
    case 'details':
    case 'terminal':
      return i18n._('qPdag5'); // Післяплата
    case 'liqpay':
    case 'liqpayHold':
    case 'fondy':
    case 'fondyToken':
      return i18n._('84wM23'); // Оплата карткою онлайн
    case 'payParts':
    case 'payPartsII':
      return i18n._('PV850s'); // Оплата частинами ПриватБанк
    case 'instant':
    case 'none':
      return '';
    case 'kasta':
    case 'rozetka':
    case 'prom':
    case 'fondySaveCard':
    case 'applePay':
    case 'googlePay':
      return paidType;
  }
}

/** Payments by card that customers can no longer choose. */
const FORMERLY_PAID_WITH_CARD: OrderPaymentMethod[] = ['liqpayHold', 'fondy', 'fondyToken', 'payParts', 'payPartsII'];

export const checkIsOrderPaidWithCard = (paidType: OrderPaymentMethod) =>
  isPaymentOf(paidType, 'payPage', 'bankApp') || FORMERLY_PAID_WITH_CARD.includes(paidType);

/**
 * Returns the carrier's name for a delivery code, or the word "shop" if the order was bought in a shop or is picked up
 * there; empty if the code is unknown.
 */
export function getDeliveryCompanyName(i18n: I18n, deliveryType: number, offline: boolean): string {
  const companies: Record<DeliveryCompany, { codes: number[]; name: string }> = {
    [PICKUP_SHOP_ID]: { codes: [2, 8], name: i18n._('4/OEv2') }, // магазин
    [NOVA_POST_ID]: { codes: [1, 3, 4], name: i18n._('fHi1g+') }, // Нова пошта
    [MEEST_POST_ID]: { codes: [5], name: i18n._('mGsdAV') }, // Meest пошта
    [UKR_POST_ID]: { codes: [6, 7], name: i18n._('FQdL/A') }, // Укрпошта
  };
  if (offline) return companies[PICKUP_SHOP_ID].name;
  return Object.values(companies).find(({ codes }) => codes.includes(deliveryType))?.name ?? '';
}

/** "+380501234567" becomes "+38 (050) 123 45 67". A text that is not a complete Ukrainian number stays as it is. */
export function formatPhoneNumber(phone: string) {
  if (!/^\+?38/.test(phone)) return phone;
  const groups = /^38(\d{3})(\d{3})(\d{2})(\d{2})$/.exec(phone.replace(/\D/g, ''));
  return groups ? `+38 (${groups[1]}) ${groups.slice(2).join(' ')}` : phone;
}

export const getProductSimpleDisplayName = ({
  type,
  section,
  brand,
  model,
}: Pick<OrderProduct, 'type' | 'section' | 'brand' | 'model'>) =>
  [type || section, brand, model].filter(Boolean).join(' ');
