import { accountOperation } from '../account-operation';

export default accountOperation(
  'sendEmailConfirmationCode',
  async ({ api }, userId: number, email: string) => {
    const body = { email, checkPermissionFor: 'saveEmail' };
    await api(['/users/:userId/sendEmailCode/', { userId }], { method: 'POST', body });
  },
  (i18n) => {
    const signIn = i18n._('43ojYe'); // Авторизуйтесь, щоб продовжити
    return {
      401: signIn,
      4001: i18n._('ciwIlT'), // Некоректний e-mail, перевірте e-mail та повторіть операцію
      4031: signIn,
      4041: i18n._('gEhsyH'), // Обліковий запис не знайдено, зверніться в службу підтримку
      4042: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      4091: i18n._('fSuQco'), // Користувач з таким e-mail існує
      4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      4232: i18n._('UhtwVt'), // Користувач з таким e-mail заблокований, зверніться у підтримку
      defaultMessage: i18n._('D74EbX'), // Відбулася помилка при надсиланні коду підтвердження, зверніться до підтримки
    };
  },
);
