import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { unknownToError } from '../../core/errors/errors';
import type { DeliveryStore } from './delivery.provider';
import { deliveryCityStreetsSchema } from './delivery.schema';

export default async function getDeliveryStreets(this: DeliveryStore, name: string, index: string, type: DeliveryType) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(
      ['/addresses-service/streets/', {}, { name, index, type }],
      {},
      deliveryCityStreetsSchema,
    );
    return data;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('getDeliveryStreets [delivery.provider]'),
      (i18n) => ({
        401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
        4001: i18n._('kmLhjy'), // Некоректний ідентифікатор міста
        5001: i18n._('aN9eqb'), // Виникла помилка зі службою доставки Meest Пошта, зверніться в підтримку
        defaultMessage: i18n._('oGtkTJ'), // Не вдалося отримати список вулиць, зверніться в підтримку
      }),
    );
  }
}
