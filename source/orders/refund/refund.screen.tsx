import type { ScreenProps } from '../../routing/route.types';
import { OrderProvider } from '../store/order.provider';
import { Refund } from './refund';

/** Asks to take goods of an order back. Another order gets a form of its own. */
export const RefundScreen = ({ route: { params } }: ScreenProps<'refundScreen'>) => (
  <OrderProvider key={params.order.id}>
    <Refund order={params.order} />
  </OrderProvider>
);
