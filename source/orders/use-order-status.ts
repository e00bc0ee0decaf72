import { useThemeContext } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';
import { isBeyondPayment } from './order.model';
import type { Order } from './order.schema';

type StatusFields = Pick<Order, 'paidType' | 'paid' | 'statusText' | 'statusColor'>;

/**
 * Returns the text and the colour of an order's status. The colour is a name from the server, such as "green". If the
 * server sends none, it is the theme's name, "LIGHT" or "DARK", which stands for a grey that suits the theme.
 */
export function useOrderStatus(order: StatusFields | null | undefined): { status: string; statusColor: string } {
  const { i18n } = useLocalesContext();
  const theme = useThemeContext((value) => value.theme);
  return {
    status:
      order && isBeyondPayment(order)
        ? i18n._('di6Z7i') // Це замовлення неможливо оплатити, оформіть його повторно
        : (order?.statusText ?? ''),
    statusColor: order?.statusColor ?? theme,
  };
}
