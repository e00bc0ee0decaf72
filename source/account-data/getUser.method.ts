import { API_URL_USERS_USERID } from '../core/user/user.constants';
import { fullUserSchema, userNotificationsSchema, userSchema } from '../core/user/user.schema';
import { accountOperation } from './account-operation';

export default accountOperation(
  'getUser',
  async ({ api, customerId, publishIfLatest }, userId: number | null | undefined) => {
    if (!userId) throw new Error('GetUser id not defined');
    const isCustomer = userId === customerId;
    try {
      const { data } = await api([API_URL_USERS_USERID, { userId }], {}, fullUserSchema);
      if (isCustomer) {
        const [user, userNotifications] = [userSchema.parse(data), userNotificationsSchema.parse(data)];
        publishIfLatest({ user, userNotifications, isUserLoadFailed: false });
      }
      return data;
    } catch (error) {
      if (isCustomer) publishIfLatest({ isUserLoadFailed: true });
      throw error;
    }
  },
  (i18n) => ({
    4031: i18n._('KpHBk9'), // Щоб переглянути дані цього користувача, потрібно авторизуватися або під ним, або під адміністратором
    4001: i18n._('aYaLIo'), // Цей обліковий запис видалено, для уточнення причин зверніться до адміністрації сайту.
    4002: i18n._('Gigsl3'), // Цей обліковий запис заблоковано, зверніться до адміністрації сайту для уточнення причин.
    defaultMessage: i18n._('3S4LTC'), // Не вдалося отримати дані облікового запису, спробуйте перевантажити сторінку
  }),
);
