import { subHours } from 'date-fns';
import type { Notification } from '../../source/notification/notification.schema';
import { posterPicture, type Good } from '../pictures/names';
import { SITE, text, type Kept, type Text } from '../texts';
import { CUSTOMER_A } from './customers.seed';

const runner: Good = { kind: 'krosivki', colour: 'blue', brand: 'murvento', model: 3 };

/** By the user's id, newest first. */
export function createNotifications(now: Date): Record<number, Kept<Notification>[]> {
  const notification = (id: number, hours: number, title: Text, body: Text, url: string, viewed: boolean) => ({
    id,
    date: subHours(now, hours).toISOString(),
    title,
    text: body,
    image: SITE + posterPicture('tile', title.ua, runner),
    url,
    viewed,
  });
  return {
    [CUSTOMER_A]: [
      notification(
        506,
        2,
        text('Ціну знижено', 'Цена снижена'),
        text('Кросівки з вашого обраного подешевшали на 1000 грн.', 'Кроссовки из вашего избранного подешевели на 1000 грн.'),
        `${SITE}/ua/product/sale/`,
        false,
      ),
      notification(
        505,
        20,
        text('Новинки для бігу', 'Новинки для бега'),
        text('Свіжі моделі вже в каталозі.', 'Свежие модели уже в каталоге.'),
        `${SITE}/ua/catalog/krosivki/`,
        false,
      ),
      notification(
        504,
        45,
        text('Замовлення вже в дорозі', 'Заказ уже в пути'),
        text('Ми передали його перевізнику. Номер посилки — у замовленні.', 'Мы передали его перевозчику. Номер посылки — в заказе.'),
        `${SITE}/ua/order/information/1005/+380501234567/`,
        true,
      ),
      notification(
        503,
        120,
        text('Забіг у вашому місті', 'Забег в вашем городе'),
        text('Реєструйтеся на сайті організаторів.', 'Регистрируйтесь на сайте организаторов.'),
        'https://example.com/run',
        true,
      ),
      notification(
        502,
        300,
        text('Дякуємо, що ви з нами', 'Спасибо, что вы с нами'),
        text('Вашій Клубній картці виповнився рік.', 'Вашей Клубной карте исполнился год.'),
        '',
        true,
      ),
    ],
  };
}
