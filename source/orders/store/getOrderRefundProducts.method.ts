import { spreadCodes } from '../../core/errors/error-messages';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { orderRefundProductsSchema } from '../refund.schema';
import type { OrderStore } from './order.provider';

export default async function getOrderRefundProducts(this: OrderStore, { orderId }: { orderId: number }) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getOrderRefundProducts);
  try {
    const { data } = await api(
      ['/order-service/:orderId/refundAvailability/', { orderId }],
      {},
      orderRefundProductsSchema,
    );
    publishIfLatest({ orderRefundProducts: data });
    return data;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('OrderProvider [getOrderRefundProducts.method]'),
      (i18n) => ({
        ...spreadCodes([
          [i18n._('P1GSSK'), 401, 4011], // Авторизуйтесь, щоб продовжити
          [i18n._('CtqHw6'), 4001], // Некоректний ідентифікатор замовлення
          [i18n._('nDoo4H'), 4041], // Заказ не найден
          [i18n._('RmmUur'), 4042], // У замовленні не знайдені товари, зверніться до підтримки
        ]),
        defaultMessage: i18n._('r4aaFv'), // Не вдалося отримати товари доступні для повернення
      }),
    );
  }
}
