import { useMemo } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useBrowserOffer } from '../../routing/links/browser-offer';
import { useNavigation } from '../../routing/navigation.model';
import { getLinkWay } from './link-way.model';

type HandleLinkingNavigations = (link: string, isExternalLink?: boolean) => void;

/**
 * Opens the links that editors set for info lines, banners and tiles: as a screen of the app or, if the customer
 * agrees, in the browser. `isExternalLink` is for a link that the browser must get unchanged.
 */
export function useLinkingNavigations(): { handleLinkingNavigations: HandleLinkingNavigations } {
  const locales = useLocalesContext();
  const { navigate } = useNavigation();
  const offerToBrowser = useBrowserOffer();

  return useMemo(
    () => ({
      handleLinkingNavigations(link, isExternalLink) {
        const way = getLinkWay(link, locales, isExternalLink);
        if (typeof way === 'string') offerToBrowser(way);
        else navigate(...way);
      },
    }),
    [locales, navigate, offerToBrowser],
  );
}
