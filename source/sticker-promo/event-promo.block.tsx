import { useEffect } from 'react';
import { Navigation } from '../routing/navigation.model';
import { getDueInformer } from './informers.model';
import { readShownInformers } from './shown-informers';

/** Draws nothing: each time that it comes, it opens the card of the sale if one is due today. */
export function EventPromoBlock() {
  useEffect(() => {
    let hasLeft = false;
    const openDueInformer = async () => {
      const type = getDueInformer(await readShownInformers(), Date.now());
      // The link that opened the app is on its way by now, so the card comes to lie over its screen.
      if (type && !hasLeft) Navigation.navigate('stickerPromoModal', { type });
    };
    void openDueInformer();
    return () => {
      hasLeft = true;
    };
  }, []);
  return null;
}
