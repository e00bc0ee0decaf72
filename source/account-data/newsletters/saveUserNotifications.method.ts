import { userNotificationsSchema, type UserNotifications } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

/** Saves all notification settings at once: a channel that is missing from `values` is turned off. */
export default accountOperation(
  'saveUserNotifications',
  async ({ api, change }, userId: number, values: Partial<UserNotifications>) => {
    const body = {
      unsubscriptionTypes: values.unsubscriptionTypes ?? [],
      viberNotifications: values.viberNotifications ?? false,
      mobilePushNotifications: values.mobilePushNotifications ?? false,
      smsNotifications: values.smsNotifications ?? false,
      emailNotifications: values.emailNotifications ?? false,
    };
    const address = ['/users/:userId/subscriptions/', { userId }] as const;
    const { data } = await api(address, { method: 'PUT', body }, userNotificationsSchema);
    change({ userNotifications: data });
    return data;
  },
  (i18n) => ({
    40001: i18n._('u/N0+v'), // Відсутній один з обовʼязкових пар-рів (email, sms, mobile push, viber, unsubscription)
    40002: i18n._('SRw+kL'), // Некоректне значення електронної пошти для сповіщень
    40003: i18n._('l8CUK4'), // Некоректне значення SMS-сповіщень
    40004: i18n._('OCr+0+'), // Некоректне значення мобільних сповіщень
    40005: i18n._('C8PJkX'), // Некоректне значення Viber-сповіщень
    40006: i18n._('UgTaaX'), // Некоректний тип підписок
    40007: i18n._('zt6/+q'), // Передані підписки некоректні, коректні: знижки, улюблені розділи, низькі залишки, акції
    defaultMessage: i18n._('4uCVWZ'), // Відбулася помилка при оновленні підписок профілю, зверніться до підтримки
  }),
);
