import type { CartOrderContext } from '../cart/prices/cart-order.provider';
import type { OrderProduct, RefundProduct } from '../catalog-data/products/order-product.schema';
import type { Routes } from '../routing/route.types';
import type { FullOrder, OrderPaymentMethod } from './order.schema';
import type { RefundDelivery } from './refund.schema';

/** The phone number starts with "+". A link may pass any string or number as the id, so read it with `readOrderId`. */
type OrderKey = { orderId: number | string; phone: string };

export type OrderSummary = Pick<CartOrderContext, 'recalculateData' | 'cartData' | 'selectedPromocode'>;

type OrdersRouteParams = {
  /**
   * If the customer comes from outside the app or from the thank-you screen after a payment, going back leads to the
   * profile.
   */
  order: OrderKey & { launchAppOutsideFrom?: 'notification' | 'paySuccess' };
  successOrder: OrderKey & {
    isMonobankPayment?: boolean;
    /** The totals as checkout showed them. Only checkout passes them. */
    summary?: OrderSummary;
  };
  paySuccess: OrderKey;
  orderDetailsScreen: { order: FullOrder };
  orderProductsScreen: { products: OrderProduct[] };
  cancelOrderScreen: {
    orderId: number;
    phone: string;
    isOfflineOrder: boolean;
    isOrderCOD: boolean;
    isOrderCancelable: boolean;
  };
  selectEchecksScreen: { echecks: string[] | null; paidType: OrderPaymentMethod; isOrderPaid: boolean };
  echeckViewScreen: { echeck: string };
  refundScreen: { order: Pick<FullOrder, 'id' | 'surname' | 'name' | 'middleName' | 'email'> };
  refundSeccessScreen: { isRefundSuccess: boolean; products: RefundProduct[]; delivery: RefundDelivery[] };
};

declare module '../routing/route.types' {
  interface RouteParams extends OrdersRouteParams {}
}

export const ordersRoutes: Routes<OrdersRouteParams> = {
  order: { presentation: 'card', screen: () => import('./screen/order.screen').then((file) => file.OrderScreen) },
  successOrder: {
    presentation: 'card',
    screen: () => import('./thanks/success.screen').then((file) => file.SuccessOrderScreen),
  },
  paySuccess: {
    presentation: 'card',
    screen: () => import('./thanks/pay-success.screen').then((file) => file.SuccessPayScreen),
  },
  orderDetailsScreen: {
    presentation: 'sheet',
    screen: () => import('./sheets/order-details.screen').then((file) => file.OrderDetailsScreen),
  },
  orderProductsScreen: {
    presentation: 'sheet',
    screen: () => import('./sheets/order-products.screen').then((file) => file.OrderProductsScreen),
  },
  selectEchecksScreen: {
    presentation: 'sheet',
    screen: () => import('./sheets/select-echecks.screen').then((file) => file.SelectEchecksScreen),
  },
  cancelOrderScreen: {
    presentation: 'sheet',
    screen: () => import('./cancel/cancel-order.screen').then((file) => file.CancelOrderScreen),
  },
  echeckViewScreen: {
    presentation: 'fade',
    screen: () => import('./receipts/echeck-view.screen').then((file) => file.EcheckViewScreen),
  },
  refundScreen: {
    presentation: 'card',
    screen: () => import('./refund/refund.screen').then((file) => file.RefundScreen),
  },
  refundSeccessScreen: {
    presentation: 'vertical',
    screen: () => import('./refund/refund-success.screen').then((file) => file.RefundSuccessScreen),
  },
};
