import { sessionSchema } from '../../core/session/session.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'authByFacebook',
  async ({ api }, body: Record<string, unknown>) =>
    (await api('/auth/fb/', { method: 'POST', body }, sessionSchema)).data,
  (i18n) => {
    const noAnswer = i18n._('2t2y+G'); // Виникла проблема при взаємодії з сервісами Facebook, зверніться до підтримки
    return {
      40001: noAnswer,
      40002: noAnswer,
      40003: noAnswer,
      4005: noAnswer,
      4006: noAnswer,
      4009: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
    };
  },
);
