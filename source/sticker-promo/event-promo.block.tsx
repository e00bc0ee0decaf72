import { useEffect } from 'react';
import { Navigation } from '../routing/navigation.model';
import { getDueInformer } from './informers.model';
import { readShownInformers } from './shown-informers';

/** Draws nothing. Whenever it is mounted, it opens the Black Friday card that is due today, if any. */
export function EventPromoBlock() {
  useEffect(() => {
    let hasLeft = false;
    const openDueInformer = async () => {
      const type = getDueInformer(await readShownInformers(), Date.now());
      // If a link has opened the app, the link's screen is already opening by now, so the card appears on top of that
      // screen.
      if (type && !hasLeft) Navigation.navigate('stickerPromoModal', { type });
    };
    void openDueInformer();
    return () => {
      hasLeft = true;
    };
  }, []);
  return null;
}
