import { unknownToError } from '../../core/errors/errors';
import type { OrderStore } from './order.provider';
import { getPaymentErrorMessages } from './payment-error-messages';

type Checkout = { orderId: number; fondyDataModel?: unknown; liqpayDataModel?: unknown };

export default async function checkoutOrder(
  this: OrderStore,
  { orderId, fondyDataModel, liqpayDataModel }: Checkout,
): Promise<void> {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const body = { data: fondyDataModel ?? liqpayDataModel };
    await api(['/payment/checkout/order/:orderId/', { orderId }], { method: 'POST', body });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OrderProvider [checkoutOrder.method]'), (i18n) => ({
      ...getPaymentErrorMessages(i18n),
      defaultMessage: i18n._('F6gpsR'), // Не вдалося оновити статус оплати замовлення, зверніться до підтримки
    }));
  }
}
