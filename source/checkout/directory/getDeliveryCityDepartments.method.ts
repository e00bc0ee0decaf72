import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { unknownToError } from '../../core/errors/errors';
import type { DeliveryStore } from './delivery.provider';
import { deliveryCityDepartmentsSchema } from './delivery.schema';
import { sortPoints } from './directory.model';

export default async function getDeliveryCityDepartments(
  this: DeliveryStore,
  type: DeliveryType,
  index: string,
  name?: string,
) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(['/departments-service/', {}, { type, index, name }], {}, deliveryCityDepartmentsSchema);
    return sortPoints(data);
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('getDeliveryCityDepartments [delivery.provider]'),
      (i18n) => ({
        401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
        4001: i18n._('kmLhjy'), // Некоректний ідентифікатор міста
        4002: i18n._('JxVjLm'), // Некоректний тип доставки, спробуйте вибрати інший тип
        defaultMessage: i18n._('oSKSsY'), // Не вдалося отримати список відділень, зверніться до підтримки
      }),
    );
  }
}
