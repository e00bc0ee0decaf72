import { subHours } from 'date-fns';
import type { Notification } from '../../source/notification/list/notification.schema';
import { productPictures, type ProductKind } from '../pictures/names';
import { SITE, text, type Kept } from '../texts';
import { CUSTOMER_A } from './customers.seed';

const page = (path: string) => text(`${SITE}/ua${path}`, `${SITE}/ru${path}`);

const picture = (kind: ProductKind) =>
  SITE + productPictures({ kind, colour: 'blue', brand: 'murvento', model: 3 }, 1)[0];

/** The notifications of each customer, newest first, by the customer's id. */
export function createNotifications(now: Date): Record<number, Kept<Notification>[]> {
  const before = (hours: number) => subHours(now, hours).toISOString();
  return {
    [CUSTOMER_A]: [
      {
        id: 506,
        date: before(2),
        title: text('Ціну знижено', 'Цена снижена'),
        text: text(
          'Кросівки з вашого обраного подешевшали на 1000 грн.',
          'Кроссовки из вашего избранного подешевели на 1000 грн.',
        ),
        image: picture('krosivki'),
        url: page('/product/sale/'),
        viewed: false,
      },
      {
        id: 505,
        date: before(20),
        title: text('Новинки для бігу', 'Новинки для бега'),
        text: text('Свіжі моделі вже в каталозі.', 'Свежие модели уже в каталоге.'),
        image: picture('krosivki-trejl'),
        url: page('/catalog/krosivki/genders-all/'),
        viewed: false,
      },
      {
        id: 504,
        date: before(45),
        title: text('Замовлення вже в дорозі', 'Заказ уже в пути'),
        text: text(
          'Ми передали його перевізнику. Номер посилки — у замовленні.',
          'Мы передали его перевозчику. Номер посылки — в заказе.',
        ),
        image: picture('ryukzaky'),
        url: page('/order/information/1005/+380501234567/'),
        viewed: true,
      },
      {
        id: 503,
        date: before(120),
        title: text('Забіг у вашому місті', 'Забег в вашем городе'),
        text: text('Реєструйтеся на сайті організаторів.', 'Регистрируйтесь на сайте организаторов.'),
        image: picture('futbolky'),
        url: 'https://example.com/run',
        viewed: true,
      },
      {
        id: 502,
        date: before(300),
        title: text('Дякуємо, що ви з нами', 'Спасибо, что вы с нами'),
        text: text('Вашій Клубній картці виповнився рік.', 'Вашей Клубной карте исполнился год.'),
        image: '',
        url: '',
        viewed: true,
      },
    ],
  };
}
