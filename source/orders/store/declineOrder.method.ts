import { spreadCodes } from '../../core/errors/error-messages';
import { unknownToError } from '../../core/errors/errors';
import type { CancelReason } from '../order.schema';
import type { OrderStore } from './order.provider';

export default async function declineOrder(
  this: OrderStore,
  { orderId, reason }: { orderId: number; reason: CancelReason },
) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    await api(['/order-service/reverse/:orderId/', { orderId }], { method: 'POST', body: { reason } });
    this.setState({ order: null });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OrderProvider [declineOrder.method]'), (i18n) => ({
      ...spreadCodes([
        [i18n._('2vmK2O'), 4031], // Авторизуйтесь під аккаунтом на якому було створено замовлення, щоб продовжити
        [i18n._('nDoo4H'), 4041], // Заказ не найден
      ]),
      defaultMessage: i18n._('iqel8S'), // Не вдалося відхилити замовлення, зверніться у підтримку
    }));
  }
}
