import { userEmailSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'saveUserEmail',
  async ({ api, change }, userId: number, email: string, emailCode: string) => {
    const body = { email, emailCode };
    const { data } = await api(['/users/:userId/email/', { userId }], { method: 'PUT', body }, userEmailSchema);
    change(({ user }) => user && { user: { ...user, email: data.email } });
    return data.email;
  },
  (i18n) => {
    const signIn = i18n._('P1GSSK'); // Авторизуйтесь, щоб продовжити
    return {
      401: signIn,
      4001: i18n._('joDzuv'), // Некоректний e-mail
      4002: i18n._('Ie2YXq'), // Введіть правильний код із отриманого листа на вказаний e-mail
      4031: signIn,
      4032: i18n._('HIohug'), // Введіть e-mail, що відрізняється від поточного e-mail у профілі
      4041: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
      4042: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      4091: i18n._('fSuQco'), // Користувач з таким e-mail існує
      4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      4232: i18n._('UhtwVt'), // Користувач з таким e-mail заблокований, зверніться у підтримку
      defaultMessage: i18n._('yy5mhX'), // Виникла помилка при оновленні e-mail, зверніться в підтримку
    };
  },
);
