import { z } from 'zod';
import { cartItemSchema } from '../../cart/cart.schema';
import { isSameArticle } from '../../cart/store/cart-lines.model';
import { parseDate } from '../../core/dates/date.helpers';
import { UNANSWERED_ORDER } from '../../core/delivery/delivery.constants';
import { NetworkError, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { answerInTime } from '../../core/requests/answer-in-time';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import type { CartItem } from '../../core/user/user.schema';
import type { CreateOrderBody, OrderTrace } from '../../orders/order.schema';
import type { OrderContext } from '../../orders/store/order.provider';

/** What has gone out and was not answered: the server may have made the order all the same. */
const unansweredSchema = z.object({ products: z.array(cartItemSchema), time: z.number() });
type UnansweredOrder = z.infer<typeof unansweredSchema>;

/** The order that was made of it. One that he has cancelled since stands in the way of no other. */
export function findMadeOrder({ products, time }: UnansweredOrder, orders: OrderTrace[]): OrderTrace | undefined {
  // Of an order's date only the day is certain.
  const day = new Date(+time).setHours(0, 0, 0, 0);
  return orders.find(
    (order) =>
      order.reverseAvailability &&
      Number(parseDate(order.date)) >= day &&
      order.products.length === products.length &&
      products.every((line) => order.products.some((each) => isSameArticle(each, line) && each.amount === line.amount)),
  );
}

type Ordering = Pick<OrderContext, 'getOrderTraces' | 'createOrder'> & {
  products: CartItem[];
  orderBody: CreateOrderBody;
  /** A guest has no list in which an order could be found again. */
  isCustomer: boolean;
};

/** Orders, unless an earlier order that was not answered turns out to be made: then it is that one. */
export async function orderOnce({ getOrderTraces, createOrder, products, orderBody, isCustomer }: Ordering) {
  async function findEarlier() {
    const unanswered = unansweredSchema.safeParse(await getAsyncStorageData(UNANSWERED_ORDER)).data;
    if (!unanswered) return null;
    try {
      const made = findMadeOrder(unanswered, await answerInTime(getOrderTraces()));
      return made && { id: made.id, phone: made.phone, paymentMethod: made.paidType, products: unanswered.products };
    } catch (error) {
      if (error instanceof NetworkError) throw error;
      // A list that can't be had must not keep him from ordering for ever.
      logger.warn(unknownToError(error).addScope('findEarlier [unanswered-order]'));
      return null;
    }
  }

  const earlier = await findEarlier();
  if (earlier) {
    await removeAsyncStorageData(UNANSWERED_ORDER);
    return earlier;
  }
  if (isCustomer) await setAsyncStorageData(UNANSWERED_ORDER, { products, time: Date.now() } satisfies UnansweredOrder);
  try {
    const created = await createOrder({ orderBody });
    await removeAsyncStorageData(UNANSWERED_ORDER);
    return { ...created, paymentMethod: orderBody.paidType, products };
  } catch (error) {
    // The server's own refusal has a status; whatever else went wrong, the order may be made.
    if (unknownToError(error).payload.statusCode) await removeAsyncStorageData(UNANSWERED_ORDER);
    throw error;
  }
}
