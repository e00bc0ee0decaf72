import { PermissionError, unknownToError } from '../../core/errors/errors';
import type { Session } from '../../core/session/session.schema';
import { briefOrdersSchema } from '../order.schema';
import { getOrderErrorMessages } from './order-error-messages';
import type { OrderStore } from './order.provider';

export default async function getBriefOrders(this: OrderStore, session: Session | null) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    // For a guest, the server returns an empty list, as if they had never ordered anything.
    if (!session?.token) throw new PermissionError('A guest has no list of orders');
    const { data } = await api(
      ['/orders-service/', {}, { withPaid: true }],
      // Without an explicit session, `api` would repeat the request as a guest if the session has ended. The answer
      // would then be an empty list.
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
