import { ORDER_FORM_SERIALIZATION_NAME } from '../../core/delivery/delivery.constants';
import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { Language } from '../../core/languages/locales.constants';
import { removeAsyncStorageData } from '../../core/storage/storage';
import type { CartItem } from '../../core/user/user.schema';
import type { OrderPaymentMethod } from '../../orders/order.schema';
import type { OrderSummary } from '../../orders/orders.routes';
import { openOrderPayPage } from '../../orders/pay-page.model';
import { askForBankApp } from '../../orders/thanks/bank-app.model';
import { Navigation } from '../../routing/navigation.model';

type Ending = {
  order: { id: number; phone: string };
  paymentMethod: OrderPaymentMethod;
  orderProducts: CartItem[];
  /** What the order costs, as the screen has shown it; undefined if it has not. */
  summary: OrderSummary | undefined;
  language: Language;
  closeForm: () => void;
  removeOrdered: (lines: CartItem[]) => Promise<void>;
  forgetMarker: () => Promise<void>;
  resetSummary: () => void;
};

/**
 * Ends checkout after the server has made the order. Nothing from here on makes the order undone, so each step may fail
 * by itself: it is logged, and the others go on.
 */
export async function finishCheckout({ order, paymentMethod, orderProducts, summary, language, ...steps }: Ending) {
  const attempt = async (name: string, step: () => unknown) => {
    try {
      await step();
    } catch (error) {
      logger.warn(unknownToError(error).setScope(`CreateOrder -> ${name} [finish-checkout]`));
    }
  };
  const isOnlinePay = isPaymentOf(paymentMethod, 'payPage');

  steps.closeForm();
  // All are begun before the screen goes.
  const settled = Promise.all([
    attempt('removeOrdered', () => steps.removeOrdered(orderProducts)),
    attempt('removeDraft', () => removeAsyncStorageData(ORDER_FORM_SERIALIZATION_NAME)),
    attempt('forgetMarker', steps.forgetMarker),
  ]);
  await attempt('navigate', () => {
    if (isOnlinePay) Navigation.openOver('profile', 'order', { orderId: order.id, phone: order.phone });
    else
      Navigation.openOver('profile', 'successOrder', {
        orderId: String(order.id),
        phone: order.phone,
        summary,
        ...askForBankApp(paymentMethod),
      });
  });
  // The promocode may have served its turn, and the cart tab asks for prices of its own.
  await attempt('resetSummary', steps.resetSummary);

  if (!isOnlinePay) return settled;
  // The browser comes to the front, and the phone may end the app meanwhile.
  await settled;
  await attempt('openPayPage', () => openOrderPayPage(paymentMethod, language, order.id, order.phone));
}
