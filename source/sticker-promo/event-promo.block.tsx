import { useEffect } from 'react';
import { launchLinkSettled } from '../core/lifecycle/launch-link';
import { Navigation } from '../routing/navigation.model';
import { getDueInformer } from './informers.model';
import { readShownInformers } from './shown-informers';

/** Draws nothing: each time that it comes, it opens the card of the sale if one is due today. */
export function EventPromoBlock() {
  useEffect(() => {
    let hasLeft = false;
    const openDueInformer = async () => {
      // The card lies over the screen of the link, not below it.
      const [shown] = await Promise.all([readShownInformers(), launchLinkSettled]);
      const type = getDueInformer(shown, Date.now());
      if (type && !hasLeft) Navigation.navigate('stickerPromoModal', { type });
    };
    void openDueInformer();
    return () => {
      hasLeft = true;
    };
  }, []);
  return null;
}
