import { PermissionError, unknownToError } from '../../core/errors/errors';
import type { Session } from '../../core/session/session.schema';
import { briefOrdersSchema } from '../order.schema';
import { getOrderErrorMessages } from './order-error-messages';
import type { OrderStore } from './order.provider';

export default async function getBriefOrders(this: OrderStore, session: Session | null) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    // The shop would return an empty list, as if the guest had never ordered anything.
    if (!session?.token) throw new PermissionError('A guest has no list of orders');
    const { data } = await api(
      ['/orders-service/', {}, { withPaid: true }],
      // Given explicitly, so that the request isn't repeated as a guest's if the session has ended. A guest would get
      // an empty list.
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
