import type { I18n } from '@lingui/core';
import type { FullOrder } from '../order.schema';
import { convertPaymentMethodToText, formatPhoneNumber, getDeliveryCompanyName } from './order-texts.model';

type Section = { title: string; lines: string[] };
/** The shop where an order was bought or can be picked up, as far as it is known. */
type OrderShop = { address?: string; city?: string };

const join = (parts: (string | null | undefined)[], separator: string) => parts.filter(Boolean).join(separator);

/**
 * Returns an order's details in sections: receiver, delivery, payment and comment. A section without lines shows only
 * its title.
 */
export function getOrderDetails(i18n: I18n, order: FullOrder, shop: OrderShop): Section[] {
  const { offline } = order;
  const cityName = shop.city || order.city;
  const city = cityName && `${i18n._('Xac3HX')} ${cityName}`; // м.
  const address = shop.address || order.post || order.address;

  const sections = [
    {
      title: offline ? i18n._('FUZie9') : i18n._('ARddKL'), // Покупець; Отримувач
      lines: [
        formatPhoneNumber(order.phone),
        city,
        join([order.surname, order.name, order.middleName], ' '),
        order.email,
      ],
    },
    {
      title: offline ? i18n._('DBXqWT') : i18n._('GDEYBw'), // Магазин ZELVORA; Доставка
      lines: [join([city, getDeliveryCompanyName(i18n, order.deliveryType, offline), address], ', ')],
    },
    // Оплата; Комментар
    !offline && { title: i18n._('EVfc+m'), lines: [convertPaymentMethodToText(i18n, order.paidType)] },
    !offline && { title: i18n._('wUCyLK'), lines: [order.description] },
  ];
  return sections.flatMap((section) =>
    section ? { title: section.title, lines: section.lines.filter((line): line is string => Boolean(line)) } : [],
  );
}
