import { unknownToError } from '../../core/errors/errors';
import type { AddressReference, DeliveryStore } from './delivery.provider';
import { deliveryCityDepartmentsSchema } from './delivery.schema';

export default async function getDeliveryCityDepartmentById(
  this: DeliveryStore,
  { deliveryType: type, cityIndex: index, id: departmentId }: AddressReference,
) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(
      ['/departments-service/', {}, { type, index, departmentId }],
      {},
      deliveryCityDepartmentsSchema,
    );
    return data;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('getDeliveryCityDepartmentById [delivery.provider]'),
      (i18n) => ({
        401: i18n._('43ojYe'), // Авторизуйтесь, щоб продовжити
        4001: i18n._('kmLhjy'), // Некоректний ідентифікатор міста
        4002: i18n._('JxVjLm'), // Некоректний тип доставки, спробуйте вибрати інший тип
        defaultMessage: i18n._('xIsc7t'), // Не вдалося знайти відділення, зверніться до підтримки
      }),
    );
  }
}
