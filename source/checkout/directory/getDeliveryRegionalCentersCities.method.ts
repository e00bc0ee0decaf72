import { unknownToError } from '../../core/errors/errors';
import type { DeliveryStore } from './delivery.provider';
import { deliveryAddressesCitiesSchema } from './delivery.schema';
import { listCities } from './directory.model';

const API_URL_ADDRESSES_REGIONAL_CENTERS = '/addresses-service/regionalCenters/';

export default async function getDeliveryRegionalCentersCities(this: DeliveryStore) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(API_URL_ADDRESSES_REGIONAL_CENTERS, {}, deliveryAddressesCitiesSchema);
    return listCities(data);
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('getDeliveryRegionalCentersCities [delivery.provider]'),
      (i18n) => ({
        401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
        defaultMessage: i18n._('Zv9KJQ'), // Не вдалося отримати список міст для доставки, зверніться в підтримку
      }),
    );
  }
}
