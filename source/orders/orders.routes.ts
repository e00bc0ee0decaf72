import type { CartOrderContext } from '../cart/prices/cart-order.provider';
import type { OrderProduct, RefundProduct } from '../catalog-data/products/order-product.schema';
import type { Routes } from '../routing/route.types';
import type { FullOrder, OrderPaymentMethod } from './order.schema';
import type { RefundDelivery } from './refund.schema';

/** The phone begins with its plus. A link may bring an id that is not a number. */
type OrderKey = { orderId: number; phone: string };

export type OrderSummary = Pick<CartOrderContext, 'recalculateData' | 'cartData' | 'selectedPromocode'>;

type OrdersRouteParams = {
  order: OrderKey & { launchAppOutsideFrom?: 'notification' };
  successOrder: {
    orderId: string;
    phone: string;
    isMonobankPayment?: boolean;
    /** What was ordered, as checkout showed it. Only checkout brings it. */
    summary?: OrderSummary;
  };
  paySuccess: {
    /** A text where the query of a link brought it. */
    orderId: number | string;
    phone: string;
  };
  orderDetailsScreen: { order: FullOrder };
  orderProductsScreen: { products: OrderProduct[] };
  cancelOrderScreen: OrderKey & { isOfflineOrder: boolean; isOrderCOD: boolean; isOrderCancelable: boolean };
  selectEchecksScreen: { echecks: string[]; paidType: OrderPaymentMethod; isOrderPaid: boolean };
  echeckViewScreen: { echeck: string };
  refundScreen: { order: FullOrder };
  refundSeccessScreen: { isRefundSuccess: boolean; products: RefundProduct[]; delivery: RefundDelivery };
};

declare module '../routing/route.types' {
  interface RouteParams extends OrdersRouteParams {}
}

export const ordersRoutes: Routes<OrdersRouteParams> = {
  order: { presentation: 'card' },
  successOrder: { presentation: 'card' },
  paySuccess: { presentation: 'card' },
  orderDetailsScreen: { presentation: 'sheet' },
  orderProductsScreen: { presentation: 'sheet' },
  cancelOrderScreen: { presentation: 'sheet' },
  selectEchecksScreen: { presentation: 'sheet' },
  echeckViewScreen: { presentation: 'fade' },
  refundScreen: { presentation: 'card' },
  refundSeccessScreen: { presentation: 'vertical' },
};
