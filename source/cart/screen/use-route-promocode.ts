import { useEffect, useEffectEvent } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';

type RoutePromocode = {
  /** The promocode with which the screen was opened; undefined once `take` has removed it from the route. */
  promocode: string | undefined;
  /**
   * The screen is in front, no other sheet is open, and nothing that affects the promocode's value is still loading.
   */
  isReady: boolean;
  hasLines: boolean;
  take: () => void;
  openSheet: (promocode: string) => void;
};

/** Offers the personal promocode with which the customer has opened the cart. */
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
    // Wait for the next render: only then does `isReady` reflect a load that starts in the current one.
    const timer = setTimeout(() => offer(promocode));
    return () => clearTimeout(timer);
  }, [promocode, isReady]);
}
