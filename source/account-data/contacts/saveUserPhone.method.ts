import { mergeAccountsUserSchema, userNotificationsSchema, userSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

/** If a club card belongs to the phone number, the server adds the card to the account too. */
export default accountOperation(
  'saveUserPhone',
  async ({ api, change }, userId: number, phone: string, phoneCode: string) => {
    const body = { phone, phoneCode };
    const { data } = await api(['/users/:userId/phone/', { userId }], { method: 'PUT', body }, mergeAccountsUserSchema);
    change(
      ({ user }) =>
        user && {
          user: { ...user, ...userSchema.parse(data.user) },
          userNotifications: userNotificationsSchema.parse(data.user),
          userDC: data.userDC ?? null,
        },
    );
    return data;
  },
  (i18n) => {
    const signIn = i18n._('P1GSSK'); // Авторизуйтесь, щоб продовжити
    return {
      401: signIn,
      4001: i18n._('MCPT/M'), // Некоректний номер телефону
      4002: i18n._('aVPDbH'), // Введіть правильний код із СМС
      4031: signIn,
      4032: i18n._('Mpm13j'), // Зміна телефонного номера заборонена
      4041: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
      4042: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      defaultMessage: i18n._('s5E5Sb'), // Виникла помилка при додаванні номера телефону, зверніться до підтримки
    };
  },
);
