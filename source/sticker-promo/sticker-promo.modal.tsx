import { useEffect } from 'react';
import { useCloseScreen } from '../components/frame/use-close-screen';
import type { ScreenProps } from '../routing/route.types';
import { SeasonalCard } from './seasonal-card.block';
import { setShowingPromoDate } from './shown-informers';

/** The sale's card as a separate screen. Once it has been shown, no other card opens on the same day. */
export function StickerPromoModal({ route }: ScreenProps<'stickerPromoModal'>) {
  const close = useCloseScreen();
  // If the card is still open when the customer returns to the app on the next day, the app opens it once more. The
  // open screen then only gets new params, and the date must be stored again.
  useEffect(() => void setShowingPromoDate(), [route.params]);
  return <SeasonalCard type={route.params.type} onClose={close} />;
}
