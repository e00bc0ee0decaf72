import { accountOperation } from './account-operation';

export default accountOperation(
  'deleteUserProfile',
  async ({ api }, shouldUnsubscribe: boolean) => {
    await api(['/user/', {}, shouldUnsubscribe ? { unsubscribe: true } : {}], { method: 'DELETE' });
  },
  (i18n) => ({
    400: i18n._('ommkSG'), // Некоректний параметр відмови від усіх підписок, зверніться в підтримку
    401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
    404: i18n._('gEhsyH'), // Обліковий запис не знайдено, зверніться в службу підтримку
    defaultMessage: i18n._('joR9yA'), // Видалася помилка при видаленні профілю, зверніться в підтримку
  }),
);
