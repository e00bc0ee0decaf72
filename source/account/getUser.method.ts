import { unknownToError } from '../core/errors/errors';
import { startLoad } from '../core/stores/start-load';
import { API_URL_USERS_USERID } from '../core/user/user.constants';
import { fullUserSchema, userNotificationsSchema, userSchema } from '../core/user/user.schema';
import type { UserStore } from './user.provider';

export default async function getUser(this: UserStore, userId: number | null | undefined) {
  const { api, getTechStore, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getUser);
  try {
    if (!userId) throw new Error('GetUser id not defined');
    const { data } = await api([API_URL_USERS_USERID, { userId }], {}, fullUserSchema);
    // The customer may have left while the server was thinking.
    if (getTechStore('session')?.id === userId) {
      keep({
        user: userSchema.parse(data),
        userNotifications: userNotificationsSchema.parse(data),
        isUserLoadFailed: false,
      });
    }
    return data;
  } catch (error) {
    if (userId && getTechStore('session')?.id === userId) keep({ isUserLoadFailed: true });
    return handleErrorWithMessages(unknownToError(error).setScope('UserProvider [getUser.method]'), (i18n) => ({
      4031: i18n._('KpHBk9'), // Щоб переглянути дані цього користувача, потрібно авторизуватися або під ним, або під адміністратором
      4001: i18n._('aYaLIo'), // Цей обліковий запис видалено, для уточнення причин зверніться до адміністрації сайту.
      4002: i18n._('Gigsl3'), // Цей обліковий запис заблоковано, зверніться до адміністрації сайту для уточнення причин.
      defaultMessage: i18n._('3S4LTC'), // Не вдалося отримати дані облікового запису, спробуйте перевантажити сторінку
    }));
  }
}
