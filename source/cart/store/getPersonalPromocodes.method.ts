import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { API_URL_USERS_PROMOCODES } from '../cart.constants';
import { promocodesSchema } from '../cart.schema';
import type { CartStore } from './cart.provider';

export default async function getPersonalPromocodes(this: CartStore, userId: number) {
  const { api, handleErrorWithMessages, getTechStore } = this.context;
  const publishIfLatest = trackLatestCall(this, getPersonalPromocodes);
  try {
    const { data } = await api([API_URL_USERS_PROMOCODES, { userId }], {}, promocodesSchema);
    const personalPromocodes = data.filter(({ personal }) => personal);
    // The customer may have signed out before the answer arrived.
    if (getTechStore('session')?.id === userId) publishIfLatest({ personalPromocodes });
    return personalPromocodes;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('CartProvider [getPersonalPromocodes.method]'),
      (i18n) => ({
        4001: i18n._('2xEtaz'), // Неправильний запит, зверніться до підтримки
        4002: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
        4003: i18n._('wjpTWS'), // Користувач заблокований, зверніться в підтримку
        4005: i18n._('ogGvXZ'), // Користувача не знайдено, зверніться у підтримку
        defaultMessage: i18n._('eq1v2i'), // Не вдалося отримати персональні промокоди, зверніться у підтримку
      }),
    );
  }
}
