import { unknownToError } from '../../core/errors/errors';
import { getLiqPayCredentialsSchema } from '../order.schema';
import { getOrderErrorMessages } from './order-error-messages';
import type { OrderStore } from './order.provider';

export default async function getLiqPayCredentials(this: OrderStore, { orderId }: { orderId: number }) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(
      ['/orders-service/pay/liqpay/:orderId/', { orderId }],
      { method: 'POST' },
      getLiqPayCredentialsSchema,
    );
    return data;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('OrderProvider [getLiqPayCredentials.method]'),
      getOrderErrorMessages,
    );
  }
}
