import { unknownToError } from '../../core/errors/errors';
import type { ReviewsStore } from './reviews.provider';

export default async function addProductReview(this: ReviewsStore, productId: number, body: object) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    await api(['/products/:productId/reviews/', { productId }], { method: 'POST', body });
    return true as const;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ReviewsProvider [addProductReview.method]'),
      (i18n) => ({
        40001: i18n._('ciwIlT'), // Некоректний e-mail, перевірте e-mail та повторіть операцію
        40002: i18n._('RpBWKN'), // Поле "Коментар" має містити не менше 1 символу та не більше 65535 символів
        40004: i18n._('OXiBvF'), // Поле "Ім'я" повинно містити не менше 1 символу та не більше 250 символів
        40005: i18n._('w7Cfs7'), // Поле "Плюси" повинно містити не менше 1 символу та не більше 65535 символів
        40006: i18n._('i8LmpE'), // Поле "Мінуси" має містити не менше 1 символу та не більше 65535 символів
        40007: i18n._('/Td9Fm'), // У полі "Коментар" присутні некоректні emoji-символи
        40008: i18n._('Ul2Qf6'), // У полі "Плюси" присутні некоректні emoji-символи
        40009: i18n._('oWb5kG'), // У полі "Мінуси" присутні некоректні emoji-символи
        // The server really sends this code with six digits, unlike the others.
        400010: i18n._('E0kU4N'), // У полі "Ім'я" присутні некоректні emoji-символи
        40013: i18n._('fE9aVF'), // Заповніть обов'язкові поля (Ім'я, Коментар, Плюси, Мінуси, Оцінка, e-mail)
        40401: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
        40402: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
        40403: i18n._('9TON/p'), // Товар з даною артикулом недоступний
        40404: i18n._('+SP4fR'), // Бренд товару на який ви хочете залишити відгук не знайдено…
        defaultMessage: i18n._('HY4B+9'), // Не вдалося зберегти відгук, спробуйте ще раз
      }),
    );
  }
}
