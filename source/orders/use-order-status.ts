import { useThemeContext } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';
import { isBeyondPayment } from './order.model';
import type { Order } from './order.schema';

type StatusFields = Pick<Order, 'paidType' | 'paid' | 'statusText' | 'statusColor'>;

/** What an order's state is called, and the server's name of its colour, or else the theme's: "LIGHT" or "DARK". */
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
