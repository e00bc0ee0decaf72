import { useCallback, useMemo } from 'react';
import { pickRecords } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { filterUnpaidOrders } from '../../orders/order.model';
import { useOrderContext } from '../../orders/store/order.provider';

/** What the customer has ordered and can still pay, as the shop has last told. */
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

  /** Asks the shop once more, in silence, whether there are any. Without an answer there are none. */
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
