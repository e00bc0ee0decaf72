import { useThemeContext } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';
import { isBeyondPayment } from './order.model';
import type { Order } from './order.schema';

type StatusFields = Pick<Order, 'paidType' | 'paid' | 'statusText' | 'statusColor'>;

/**
 * Returns the text and the colour of an order's status. The colour is a name from the server, such as "green". If the
 * server sends no colour, the theme's name is returned instead, "LIGHT" or "DARK". The list of orders then shows a grey
 * that suits this theme.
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
