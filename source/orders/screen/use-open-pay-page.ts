import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import type { Order } from '../order.schema';
import { openOrderPayPage } from '../pay-page.model';

/** Returns a function that opens the page on which an order is paid, and shows an error if that fails. */
export function useOpenPayPage() {
  const { i18n, language } = useLocalesContext();
  const bug = useToaster((toaster) => toaster.bug);

  return async ({ id, phone, paidType }: Pick<Order, 'id' | 'phone' | 'paidType'>) => {
    try {
      await openOrderPayPage(paidType, language, id, phone);
    } catch {
      // The error itself is not reported: it may contain the URL, and with it the phone number.
      bug(i18n._('rmXJga')); // Не вдалось перейти за посиланням
    }
  };
}
