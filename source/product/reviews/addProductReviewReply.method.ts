import { unknownToError } from '../../core/errors/errors';
import type { ReviewsStore } from './reviews.provider';

export default async function addProductReviewReply(
  this: ReviewsStore,
  productId: number,
  reviewId: number,
  body: object,
) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const address = '/products/:productId/reviews/:reviewId/responses/';
    await api([address, { productId, reviewId }], { method: 'POST', body });
    return true as const;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ReviewsProvider [addProductReviewReply.method]'),
      (i18n) => ({
        40001: i18n._('H5uuAD'), // Поле "Відповідь" має містити не менше 1 символу та не більше 65535 символів
        40002: i18n._('OXiBvF'), // Поле "Ім'я" повинно містити не менше 1 символу та не більше 250 символів
        40003: i18n._('Au23oh'), // У полі "Відповідь" присутні некоректні emoji-символи
        40004: i18n._('E0kU4N'), // У полі "Ім'я" присутні некоректні emoji-символи
        40005: i18n._('5hsGQ6'), // Заповніть обов'язкові поля (ім'я, відповідь)
        40401: i18n._('po40lF'), // Товар на якому ви бажаєте залишити відповідь на відгук не знайдено…
        defaultMessage: i18n._('11TV5Z'), // Не вдалося зберегти відповідь на відгук, спробуйте ще раз
      }),
    );
  }
}
