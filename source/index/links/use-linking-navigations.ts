import { useMemo } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useBrowserOffer } from '../../routing/links/browser-offer';
import { useNavigation } from '../../routing/navigation.model';
import { getLinkWay } from './link-way.model';

type HandleLinkingNavigations = (link: string, isExternalLink?: boolean) => void;

/**
 * Follows the links that editors give to lines, banners and tiles: to a screen of the app, or else to the browser, if
 * the customer agrees. `isExternalLink` is for an address that is to reach the browser as it stands.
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
