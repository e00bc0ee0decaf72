import { accountOperation } from './account-operation';

export default accountOperation(
  'callbackRequest',
  async ({ api }, phone: string) => {
    await api('/feedback/sendCallback/', { method: 'POST', body: { phone } });
    return true;
  },
  (i18n) => ({
    4001: i18n._('JEVMPj'), // Введіть номер телефону
    4002: i18n._('y6ch8e'), // Некоректний номер телефону, перевірте номер телефону та повторіть операцію
    defaultMessage: i18n._('1S9RQ+'), // Сталася помилка під час запиту зворотного виклику, зверніться до підтримки
  }),
);
