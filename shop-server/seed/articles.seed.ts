import type { StaticPage } from '../../source/settings/support/static.schema';
import { SITE, text, type Kept, type Text } from '../texts';
import { good, poster } from './poster';

/** What a careless or wicked editor could put in a text. None of it may run in the app. */
export const MISCHIEF = `<script>document.body.innerHTML = ''</script><img src="${SITE}/img/none.jpg" alt="" onerror="document.body.innerHTML = ''">`;

const picture = poster('promotion', good('ryukzaky', 'red', 'klyvar', 1)).ua;
const call = '<a href="tel:0800500700">0 800 500 700</a>';
const row = (...cells: string[]) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`;

const article = (id: number, unique: string, name: Text, ua: string, ru: string): Kept<StaticPage> => ({
  id,
  unique,
  name,
  text: text(ua + MISCHIEF, ru + MISCHIEF),
  metatitle: name,
  metadescr: name,
  metakeys: '',
});

export const createArticles = (): Kept<StaticPage>[] => [
  article(
    1,
    'dostavka',
    text('Доставка', 'Доставка'),
    `<h2>Доставляємо по всій Україні</h2><p><img src="${picture}" alt=""></p>
     <p>Замовлення від 3000 грн доставляємо <span style="color: #1f7a5a">безкоштовно</span>.</p>
     <table><tr><th>Куди</th><th>Термін</th></tr>${row('У відділення', '1–3 дні')}${row('Кур’єром', '2–4 дні')}${row('У магазин', 'від 2 годин')}</table>
     <h3>Є запитання?</h3><p>Телефонуйте: ${call}</p>`,
    `<h2>Доставляем по всей Украине</h2><p><img src="${picture}" alt=""></p>
     <p>Заказы от 3000 грн доставляем <span style="color: #1f7a5a">бесплатно</span>.</p>
     <table><tr><th>Куда</th><th>Срок</th></tr>${row('В отделение', '1–3 дня')}${row('Курьером', '2–4 дня')}${row('В магазин', 'от 2 часов')}</table>
     <h3>Есть вопросы?</h3><p>Звоните: ${call}</p>`,
  ),
  article(
    2,
    'povernennya-tovaru',
    text('Повернення товару', 'Возврат товара'),
    `<h2>14 днів на роздуми</h2><ol><li>Збережіть упаковку та ярлики.</li><li>Заповніть <a href="${SITE}/files/zayava.pdf">заяву</a>.</li><li>Принесіть товар у магазин або надішліть поштою.</li></ol>`,
    `<h2>14 дней на раздумья</h2><ol><li>Сохраните упаковку и ярлыки.</li><li>Заполните <a href="${SITE}/files/zayava.pdf">заявление</a>.</li><li>Принесите товар в магазин или отправьте почтой.</li></ol>`,
  ),
  article(
    3,
    'oplata',
    text('Оплата', 'Оплата'),
    `<h2>Як сплатити</h2><ul><li>Карткою онлайн</li><li>Під час отримання</li><li>Частинами</li></ul><p><a href="${SITE}/ua/static/ugoda-koristuvacha/"><b>Угода користувача</b></a></p>`,
    `<h2>Как оплатить</h2><ul><li>Картой онлайн</li><li>При получении</li><li>Частями</li></ul><p><a href="${SITE}/ua/static/ugoda-koristuvacha/"><b>Пользовательское соглашение</b></a></p>`,
  ),
  article(
    4,
    'sertifikati-yakosti',
    text('Сертифікати якості', 'Сертификаты качества'),
    `<h2>Лише справжні речі</h2><ul><li><a href="${SITE}/files/murvento.pdf">Сертифікат Murvento</a></li><li><a href="${SITE}/files/KLYVAR.PDF">Сертифікат Klyvar</a></li></ul>`,
    `<h2>Только настоящие вещи</h2><ul><li><a href="${SITE}/files/murvento.pdf">Сертификат Murvento</a></li><li><a href="${SITE}/files/KLYVAR.PDF">Сертификат Klyvar</a></li></ul>`,
  ),
  article(
    5,
    'pitannya-i-vidpovidi',
    text('Питання і відповіді', 'Вопросы и ответы'),
    `<h3>Чи можна приміряти?</h3><p>Так, у магазині та у відділенні.</p><h3>Не знайшли відповіді?</h3><p><a href="javascript:document.body.remove()">Напишіть нам</a> або телефонуйте: ${call}</p>`,
    `<h3>Можно ли примерить?</h3><p>Да, в магазине и в отделении.</p><h3>Не нашли ответа?</h3><p><a href="javascript:document.body.remove()">Напишите нам</a> или звоните: ${call}</p>`,
  ),
];
