import { match } from 'path-to-regexp';
import type { SiteAnswer } from '.';
import { separatorThousands } from '../../source/components/prices/price.model';
import { getRefusals, refusals } from '../orders/order-rules';
import { paid } from '../orders/order-states';
import type { Shop } from '../shop';
import type { ShopRequest } from '../shop-request';
import { text, type Text } from '../texts';
import { composePage, escapeHtml } from './html';

const words = {
  title: text('Оплата замовлення', 'Оплата заказа'),
  sum: text('Сума', 'Сумма'),
  order: text('Замовлення', 'Заказ'),
  phone: text('Телефон', 'Телефон'),
  pay: text('Сплатити', 'Оплатить'),
  leave: text('Не сплачувати зараз', 'Не оплачивать сейчас'),
  toOrder: text('До замовлення', 'К заказу'),
  toApp: text('До застосунку', 'В приложение'),
  unknown: text(
    'Замовлення з таким номером і телефоном немає, тож сплачувати нічого.',
    'Заказа с таким номером и телефоном нет, поэтому оплачивать нечего.',
  ),
  notByCard: text('Це замовлення не оплачують карткою на сайті.', 'Этот заказ не оплачивают картой на сайте.'),
};

const reasons: Record<number, Text> = {
  [refusals.paidAlready]: text('Це замовлення вже сплачено.', 'Этот заказ уже оплачен.'),
  [refusals.cancelled]: text('Це замовлення скасовано.', 'Этот заказ отменён.'),
  [refusals.returned]: text('Кошти за це замовлення повернено.', 'Деньги за этот заказ возвращены.'),
  [refusals.payTimeOver]: text(
    'Час на оплату минув. Відновити її можна на сторінці замовлення.',
    'Время на оплату истекло. Возобновить её можно на странице заказа.',
  ),
};

const read = match<{ language: string; orderId: string; phone: string }>('/:language/order/pay/:orderId/:phone/');

/**
 * The card-payment page. It accepts a payment only while the order can be paid by card, so never twice. With or without
 * a payment, the page leads back to the app.
 */
export function servePayment(shop: Shop, { method, path, site }: ShopRequest): SiteAnswer | null {
  const found = read(path);
  if (!found) return null;
  const { orderId, phone } = found.params;
  const language = found.params.language === 'ru' ? 'ru' : 'ua';
  const compose = (body: string) => composePage(language, words.title[language], body);
  const link = (address: string, name: Text) => `<a class="button" href="${escapeHtml(address)}">${name[language]}</a>`;

  const order = shop.data.orders.find((order) => String(order.id) === orderId && order.phone === phone);
  if (!order) return compose(`<p>${words.unknown[language]}</p>${link('/', words.toApp)}`);

  const refusal = getRefusals(order, shop.now()).payByCard;
  if (method === 'POST' && refusal === null) {
    Object.assign(order, paid);
    const query = new URLSearchParams({ paySuccess: 'true', orderId, phone });
    return { status: 303, headers: { location: `${site}/${language}/?${query}` } };
  }

  const rows = [
    [words.order, `№ ${orderId}`],
    [words.phone, phone],
    [words.sum, `${separatorThousands(order.totalFinishPrice)} грн`],
  ] as const;
  const details = rows
    .map(([name, value]) => `<div><dt>${name[language]}</dt><dd>${escapeHtml(value)}</dd></div>`)
    .join('');
  const back = `/${language}/order/information/${orderId}/${phone}/`;
  if (refusal !== null) {
    const reason = reasons[refusal] ?? words.notByCard;
    return compose(`<p>${reason[language]}</p><dl>${details}</dl>${link(back, words.toOrder)}`);
  }
  // The first press disables the button. After a second press, the browser would only show that the order is already
  // paid, instead of returning to the app.
  return compose(
    `<dl>${details}</dl>
     <form method="post" onsubmit="this.firstElementChild.disabled = true"><button>${words.pay[language]}</button></form>
     ${link(back, words.leave)}`,
  );
}
