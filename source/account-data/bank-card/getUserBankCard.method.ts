import { bankCardSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'getUserBankCard',
  async ({ api }) => (await api('/user/card/token/', { method: 'POST' }, bankCardSchema)).data,
  (i18n) => ({
    4001: i18n._('aLetC5'), // Ви не можете сплатити замовлення в такий спосіб, зверніться у підтримку
    4031: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
    4041: i18n._('gEhsyH'), // Обліковий запис не знайдено, зверніться в службу підтримку
    defaultMessage: i18n._('OBWtpB'), // Виникла помилка при отриманні даних банківської картки, зверніться в підтримку
  }),
);
