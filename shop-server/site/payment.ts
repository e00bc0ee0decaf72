import { match } from 'path-to-regexp';
import type { SiteAnswer } from '.';
import type { KeptOrder } from '../seed/orders.seed';
import type { Shop } from '../shop';
import type { ShopRequest } from '../shop-request';
import { text } from '../texts';
import { composePage, escapeHtml } from './html';

const words = {
  title: text('Оплата замовлення', 'Оплата заказа'),
  order: text('Замовлення', 'Заказ'),
  phone: text('Телефон', 'Телефон'),
  pay: text('Сплатити', 'Оплатить'),
  leave: text('Не сплачувати зараз', 'Не оплачивать сейчас'),
};

const paid: Partial<KeptOrder> = {
  paid: true,
  paidStatus: 'paid',
  availableForPayment: false,
  repeatPayAvailability: false,
  payTimer: null,
  statusLevel: 3,
  statusText: text('Сплачено, збираємо замовлення', 'Оплачено, собираем заказ'),
  statusColor: 'blue',
};

const read = match<{ language: string; orderId: string; phone: string }>('/:language/order/pay/:orderId/:phone/');

/** The card-payment page. Paid or not, it leads back to the app. */
export function servePayment(shop: Shop, { method, path, site }: ShopRequest): SiteAnswer | null {
  const found = read(path);
  if (!found) return null;
  const { orderId, phone } = found.params;
  const language = found.params.language === 'ru' ? 'ru' : 'ua';
  if (method === 'POST') {
    const order = shop.data.orders.find(({ id }) => String(id) === orderId);
    if (order) Object.assign(order, paid);
    const query = new URLSearchParams({ paySuccess: 'true', orderId, phone });
    return { status: 303, headers: { location: `${site}/${language}/?${query}` } };
  }
  return composePage(
    language,
    words.title[language],
    `<dl><dt>${words.order[language]}</dt><dd>${escapeHtml(orderId)}</dd>
     <dt>${words.phone[language]}</dt><dd>${escapeHtml(phone)}</dd></dl>
     <form method="post"><button>${words.pay[language]}</button></form>
     <a class="button" href="/${language}/order/information/${encodeURIComponent(orderId)}/${encodeURIComponent(phone)}/">${words.leave[language]}</a>`,
  );
}
