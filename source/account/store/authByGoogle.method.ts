import { sessionSchema } from '../../core/session/session.schema';
import { accountOperation } from './account-operation';

export default accountOperation(
  'authByGoogle',
  async ({ api }, body: { credential: string }) =>
    (await api('/auth/googleByToken/', { method: 'POST', body }, sessionSchema)).data,
  (i18n) => ({
    4001: i18n._('F672LO'), // Неправильний токен для авторизації Google, зверніться до підтримки
    4002: i18n._('F672LO'),
    4003: i18n._('F672LO'),
    4011: i18n._('F672LO'),
    4012: i18n._('F672LO'),
    4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
    defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
  }),
);
