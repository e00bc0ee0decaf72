import type { ScreenProps } from '../../routing/route.types';
import { OrderProvider } from '../store/order.provider';
import { Refund } from './refund';

/** The screen for returning products of an order. Each order gets a form of its own. */
export const RefundScreen = ({ route: { params } }: ScreenProps<'refundScreen'>) => (
  <OrderProvider key={params.order.id}>
    <Refund order={params.order} />
  </OrderProvider>
);
