import { accountOperation } from '../account-operation';

export default accountOperation(
  'deleteUserBankCard',
  async ({ api, change }) => {
    await api('/user/card/token/', { method: 'DELETE' });
    change({ bankCardNumber: null });
    return true;
  },
  (i18n) => ({
    404: i18n._('gEhsyH'), // Обліковий запис не знайдено, зверніться в службу підтримку
    defaultMessage: i18n._('AJuatb'), // Виникла помилка при видаленні банківської картки, зверніться в підтримку
  }),
);
