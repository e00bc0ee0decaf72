import { spreadCodes } from '../../core/errors/error-messages';
import { unknownToError } from '../../core/errors/errors';
import { orderStatusSchema } from '../order.schema';
import type { OrderStore } from './order.provider';

export default async function getOrderStatus(this: OrderStore, { orderId }: { orderId: number }) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(['/order-service/statuses/:orderId/', { orderId }], {}, orderStatusSchema);
    return data;
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OrderProvider [getOrderStatus.method]'), (i18n) => ({
      ...spreadCodes([
        [i18n._('nDoo4H'), 4041], // Заказ не найден
      ]),
      defaultMessage: i18n._('jcCFuk'), // Не вдалося отримати статус замовлення
    }));
  }
}
