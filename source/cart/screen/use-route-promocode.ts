import { useEffect, useEffectEvent } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';

type RoutePromocode = {
  /** The code with which the screen was opened, until it is taken. */
  promocode: string | undefined;
  /** All that decides what the code is worth has been loaded. */
  isReady: boolean;
  hasLines: boolean;
  take: () => void;
  openSheet: (promocode: string) => void;
};

/** Offers the customer the personal code for which he has come to the cart. */
export function useRoutePromocode({ promocode, isReady, hasLines, take, openSheet }: RoutePromocode) {
  const { i18n } = useLocalesContext();
  const bug = useToaster((toaster) => toaster.bug);

  const offer = useEffectEvent((promocode: string) => {
    if (hasLines) openSheet(promocode);
    // Неможливо застосувати промокод до порожнього кошика, будь ласка, додайте товари
    else bug(i18n._('hTS9FZ'));
    take();
  });

  useEffect(() => {
    if (!promocode || !isReady) return;
    // A load that begins with this very draw tells of it only in the next one.
    const timer = setTimeout(() => offer(promocode));
    return () => clearTimeout(timer);
  }, [promocode, isReady]);
}
