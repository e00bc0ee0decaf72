import { useEffect, useEffectEvent } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';

type RoutePromocode = {
  /** The promocode in the route's parameters; undefined once `take` has removed it. */
  promocode: string | undefined;
  /** The screen is in front, no other sheet is open, and all loads that affect the promocode's value have ended. */
  isReady: boolean;
  hasLines: boolean;
  take: () => void;
  openSheet: (promocode: string) => void;
};

/** Offers the personal promocode that the customer has chosen in the profile. */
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
    // A load that starts in this render makes `isReady` false only in the next render. So the offer waits until then.
    const timer = setTimeout(() => offer(promocode));
    return () => clearTimeout(timer);
  }, [promocode, isReady]);
}
