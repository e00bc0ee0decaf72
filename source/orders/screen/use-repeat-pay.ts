import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { logger } from '../../core/errors/logger';
import { useExclusiveTask } from '../../core/stores/use-exclusive-task';
import { useNavigation } from '../../routing/navigation.model';
import { noteOrderChange } from '../order-changes.model';
import type { FullOrder } from '../order.schema';
import { useOrderContext } from '../store/order.provider';
import { askForBankApp } from '../thanks/bank-app.model';
import { useOpenPayPage } from './use-open-pay-page';

/**
 * Restores the payment of an order whose time to pay has run out, then opens the screen or the page on which the
 * customer can pay.
 */
export function useRepeatPay({ id, phone, paidType }: FullOrder) {
  const { isBusy, run } = useExclusiveTask();
  const { replace } = useNavigation();
  const screen = use(NavigationContext);
  const openPayPage = useOpenPayPage();
  const restoreOrderPayment = useOrderContext((store) => store.restoreOrderPayment);
  const getOrder = useOrderContext((store) => store.getOrder);

  async function repeat() {
    try {
      await restoreOrderPayment({ orderId: id });
    } finally {
      noteOrderChange();
      // Loads the order again even after a refusal, because the ways to pay or cancel it may have changed. If this load
      // fails, the error is only logged: a toast about it would be one too many.
      void getOrder({ id, phone }).catch(logger.warn);
    }
    if (!screen?.isFocused()) return;
    if (isPaymentOf(paidType, 'bankApp'))
      return replace('successOrder', { orderId: String(id), phone, ...askForBankApp(paidType) });
    await openPayPage({ id, phone, paidType });
  }

  return { isBusy, repeatPay: () => run('RepeatPayBlock -> handleRepeatPay [use-repeat-pay]', repeat) };
}
