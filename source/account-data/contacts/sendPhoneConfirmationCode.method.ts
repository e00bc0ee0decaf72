import { HOT_PHONE } from '../../core/user/user.constants';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'sendPhoneConfirmationCode',
  async ({ api }, userId: number, phone: string) => {
    const body = { phone, initiator: 'savePhone' };
    await api(['/users/:userId/sendPhoneCode/', { userId }], { method: 'POST', body });
  },
  (i18n) => {
    const signIn = i18n._('43ojYe'); // Авторизуйтесь, щоб продовжити
    return {
      401: signIn,
      4001: i18n._('y6ch8e'), // Некоректний номер телефону, перевірте номер телефону та повторіть операцію
      4031: signIn,
      4041: i18n._('gEhsyH'), // Обліковий запис не знайдено, зверніться в службу підтримку
      4042: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      4232: i18n._('3uUQxa'), // Користувач з таким номером телефона заблокований, зверніться у підтримку
      4291: i18n._('TWxgPP'), // Повторне відправлення коду підтвердження можливо кожні 3 хвилини
      4292: i18n._('unD95d', { phone: HOT_PHONE }), // Перевищена кількість відправлень на добу…
      defaultMessage: i18n._('D74EbX'), // Відбулася помилка при надсиланні коду підтвердження, зверніться до підтримки
    };
  },
);
