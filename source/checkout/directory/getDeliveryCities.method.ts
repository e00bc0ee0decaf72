import { unknownToError } from '../../core/errors/errors';
import type { DeliveryStore } from './delivery.provider';
import { deliveryAddressesCitiesSchema } from './delivery.schema';
import { listCities } from './directory.model';

export default async function getDeliveryCities(this: DeliveryStore, name: string) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(['/addresses-service/', {}, { name }], {}, deliveryAddressesCitiesSchema);
    return listCities(data);
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getDeliveryCities [delivery.provider]'), (i18n) => ({
      401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
      4041: i18n._('9OQixz'), // Відсутні обов'язкові параметри налаштувань доставки в БД, зверніться в підтримку
      5001: i18n._('aN9eqb'), // Виникла помилка зі службою доставки Meest Пошта, зверніться в підтримку
      defaultMessage: i18n._('Zv9KJQ'), // Не вдалося отримати список міст для доставки, зверніться в підтримку
    }));
  }
}
