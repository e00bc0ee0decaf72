import { PermissionError, unknownToError } from '../../core/errors/errors';
import type { Session } from '../../core/session/session.schema';
import { briefOrdersSchema } from '../order.schema';
import { getOrderErrorMessages } from './order-error-messages';
import type { OrderStore } from './order.provider';

export default async function getBriefOrders(this: OrderStore, session: Session | null) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    // The shop would answer with an empty list, as if he had ordered nothing.
    if (!session?.token) throw new PermissionError('A guest has no list of orders');
    const { data } = await api(
      ['/orders-service/', {}, { withPaid: true }],
      // Repeated as a guest once it has ended, the question would bring an empty list.
      { session },
      briefOrdersSchema,
    );
    return data;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('OrderProvider [getOrderTraces.method]'),
      getOrderErrorMessages,
    );
  }
}
