import { unknownToError } from '../../core/errors/errors';
import type { ReviewsStore } from './reviews.provider';

export default async function activateReview(this: ReviewsStore, hash: string, email: string, userId: number) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    await api('/reviews/activate/', { method: 'POST', body: { hash, email, userId } });
    return true as const;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ReviewsProvider [activateReview.method]'),
      (i18n) => ({
        401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
        4001: i18n._('XKwHtc'), // Некоректний ідентифікатор відкликання, зверніться до підтримки
        4002: i18n._('joDzuv'), // Некоректний e-mail
        4003: i18n._('ss2hY6'), // Некоректний ідентифікатор користувача, зверніться до підтримки
        4004: i18n._('aYaLIo'), // Цей обліковий запис видалено, для уточнення причин зверніться до адміністрації сайту.
        4005: i18n._('1GerOz'), // Цей обліковий запис ще не активовано. Будь ласка, перевірте свою електронну пошту.
        4031: i18n._('opMvqL'), // Доступ заборонено, активувати відгук може тільки автор відгуку
        4041: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
        4042: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
        4043: i18n._('3nCC1K'), // Відгук не знайдено
        defaultMessage: i18n._('P8ndH+'), // Не вдалось активувати відгук, спробуйте ще раз
      }),
    );
  }
}
