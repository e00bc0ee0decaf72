import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import type { Order } from '../order.schema';
import { openOrderPayPage } from '../pay-page.model';

/** Opens the page on which an order is paid, and tells if that fails. */
export function useOpenPayPage() {
  const { i18n, language } = useLocalesContext();
  const bug = useToaster((toaster) => toaster.bug);

  return async ({ id, phone, paidType }: Pick<Order, 'id' | 'phone' | 'paidType'>) => {
    try {
      await openOrderPayPage(paidType, language, id, phone);
    } catch {
      // The error may quote the address, and that holds the phone.
      bug(i18n._('rmXJga')); // Не вдалось перейти за посиланням
    }
  };
}
