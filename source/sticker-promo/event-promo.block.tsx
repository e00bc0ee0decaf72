import { useEffect } from 'react';
import { Navigation } from '../routing/navigation.model';
import { getDueInformer } from './informers.model';
import { readShownInformers } from './shown-informers';

/** Draws nothing. Whenever it is mounted, it opens the sale's card if one is due today. */
export function EventPromoBlock() {
  useEffect(() => {
    let hasLeft = false;
    const openDueInformer = async () => {
      const type = getDueInformer(await readShownInformers(), Date.now());
      // By now, a link that opened the app is already opening its screen, so the card appears on top of that screen.
      if (type && !hasLeft) Navigation.navigate('stickerPromoModal', { type });
    };
    void openDueInformer();
    return () => {
      hasLeft = true;
    };
  }, []);
  return null;
}
