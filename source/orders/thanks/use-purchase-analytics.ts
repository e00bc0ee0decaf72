import { useEffect } from 'react';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { useOrderContext } from '../store/order.provider';
import { reportPurchase } from './purchase-report';

/** Reports the screen's order as a purchase once it has loaded, if the server has turned these reports on. */
export function usePurchaseAnalytics() {
  const info = useToaster((toaster) => toaster.info);
  const order = useOrderContext((store) => store.order);
  const isWanted = useSettingsSwitch('sendPurchaseGaFromMobile');

  useEffect(() => {
    if (order && isWanted) void reportPurchase(order, info);
  }, [order, isWanted, info]);
}
