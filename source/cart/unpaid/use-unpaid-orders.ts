import { useCallback, useMemo } from 'react';
import { pickRecords } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { filterUnpaidOrders } from '../../orders/order.model';
import { useOrderContext } from '../../orders/store/order.provider';

/** Returns the orders that the customer can still pay for, according to the shop's latest answer. */
export function useUnpaidOrders() {
  const bug = useToaster((toaster) => toaster.bug);
  const getOrders = useOrderContext((store) => store.getOrders);
  const orders = useOrderContext((store) => store.orders);
  const ordersList = useOrderContext((store) => store.ordersList);
  useLoad(
    () => getOrders({ withPaidType: false }),
    [getOrders],
    (error) => bug(unknownToError(error).setScope('useUnpaidOrders -> handleGetOrdersUnpaid')),
  );

  /**
   * Loads the orders again and returns whether any can still be paid for. If loading fails, it returns false and shows
   * no error.
   */
  const checkAgain = useCallback(async () => {
    try {
      const latest = await getOrders({ withPaidType: false });
      return filterUnpaidOrders(latest.orders, latest.ordersList).length > 0;
    } catch (error) {
      logger.warn(error);
      return false;
    }
  }, [getOrders]);

  const unpaidOrders = useMemo(() => pickRecords(orders, filterUnpaidOrders(orders, ordersList)), [orders, ordersList]);
  return { unpaidOrders, checkAgain };
}
