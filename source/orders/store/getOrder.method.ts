import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { fullOrdersSchema } from '../order.schema';
import { getOrderErrorMessages } from './order-error-messages';
import type { OrderStore } from './order.provider';

export default async function getOrder(this: OrderStore, { id, phone }: { id: number; phone: string }) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getOrder);
  try {
    const { data } = await api(['/orders-service/', {}, { id, phone, withPaid: true }], {}, fullOrdersSchema);
    return publishIfLatest({ order: data[0] ?? null }).order;
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OrderProvider [getOrder.method]'), (i18n) => ({
      ...getOrderErrorMessages(i18n),
      4001: i18n._('K06r4F'), // Некоректний номер телефону або id замовлення, перевірте та повторіть операцію
      4002: i18n._('y6ch8e'), // Некоректний номер телефону, перевірте номер телефону та повторіть операцію
    }));
  }
}
