import { unknownToError } from '../../core/errors/errors';
import type { DeliveryStore } from './delivery.provider';
import { fullDeliveryAddressCitySchema } from './delivery.schema';

export default async function getDeliveryCity(this: DeliveryStore, index: string) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(['/addresses-service/', {}, { index }], {}, fullDeliveryAddressCitySchema);
    return data;
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getDeliveryCity [delivery.provider]'), (i18n) => ({
      401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
      defaultMessage: i18n._('FL66lQ'), // Неможливо знайти місто, зверніться до підтримки
    }));
  }
}
