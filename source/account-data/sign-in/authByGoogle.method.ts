import { sessionSchema } from '../../core/session/session.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'authByGoogle',
  async ({ api }, body: { credential: string }) =>
    (await api('/auth/googleByToken/', { method: 'POST', body }, sessionSchema)).data,
  (i18n) => {
    const wrongToken = i18n._('F672LO'); // Неправильний токен для авторизації Google, зверніться до підтримки
    return {
      4001: wrongToken,
      4002: wrongToken,
      4003: wrongToken,
      4011: wrongToken,
      4012: wrongToken,
      4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
    };
  },
);
