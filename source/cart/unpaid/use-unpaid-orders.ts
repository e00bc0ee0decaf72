import { useMemo } from 'react';
import { pickRecords } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { filterUnpaidOrders } from '../../orders/order.model';
import { useOrderContext } from '../../orders/store/order.provider';

/** What the customer has ordered and can still pay, as it was when the screen came up. */
export function useUnpaidOrders() {
  const bug = useToaster((toaster) => toaster.bug);
  const getOrders = useOrderContext((store) => store.getOrders);
  const { value } = useLoad(
    () => getOrders({ withPaidType: false }),
    [getOrders],
    (error) => bug(unknownToError(error).setScope('useUnpaidOrders -> handleGetOrdersUnpaid')),
  );
  return useMemo(
    () => (value ? pickRecords(value.orders, filterUnpaidOrders(value.orders, value.ordersList)) : []),
    [value],
  );
}
