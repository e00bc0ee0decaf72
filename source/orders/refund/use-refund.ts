import { useMemo, useState } from 'react';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { unknownToError } from '../../core/errors/errors';
import { useAppOperations } from '../../core/stores/app.provider';
import { useExclusiveTask } from '../../core/stores/use-exclusive-task';
import { useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RefundBody } from '../refund.schema';
import { useOrderContext } from '../store/order.provider';
import { getChosenProducts, getRefundSections, type RefundChoice } from './refund-lines.model';

/**
 * Loads the products of an order that can be returned, stores which of them the customer has ticked, and sends the
 * refund request.
 */
export function useRefund(orderId: number) {
  const bug = useToaster((toaster) => toaster.bug);
  const { getTechStore } = useAppOperations();
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  const getOrderRefundProducts = useOrderContext((store) => store.getOrderRefundProducts);
  const createRefund = useOrderContext((store) => store.createRefund);

  const { value, error, isLoading, reload } = useLoad(
    () => getOrderRefundProducts({ orderId }),
    [getOrderRefundProducts, orderId],
    (error) => bug(unknownToError(error).setScope('getRefundProductsInfo [refund.screen]', { orderId })),
  );
  const sections = useMemo(() => value && getRefundSections(value), [value]);
  const [choice, setChoice] = useState<RefundChoice>({ singles: [], groups: [] });
  const products = sections ? getChosenProducts(sections, choice) : [];

  const request = useExclusiveTask();
  const send = (refundData: RefundBody) =>
    request.run('handleRefund [refund.screen]', async () => {
      const customerId = getTechStore('session')?.id;
      await createRefund({ orderId, refundData });
      if (getTechStore('session')?.id !== customerId) return;
      // Opens even over a screen that was opened in the meantime: nothing else tells the customer where to send the
      // products.
      navigate('refundSeccessScreen', { products, delivery: value?.delivery ?? [], isRefundSuccess: true });
      close();
    });

  return {
    sections,
    failure: value ? null : error,
    isLoading,
    reload,
    choice,
    setChoice,
    products,
    send,
    isSending: request.isBusy,
  };
}
