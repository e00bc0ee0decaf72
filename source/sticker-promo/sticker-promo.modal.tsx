import { useEffect } from 'react';
import { useCloseScreen } from '../components/frame/use-close-screen';
import type { ScreenProps } from '../routing/route.types';
import { SeasonalCard } from './seasonal-card.block';
import { setShowingPromoDate } from './shown-informers';

/** The sale's card as a separate screen. Once it has been shown, no other card opens on the same day. */
export function StickerPromoModal({ route }: ScreenProps<'stickerPromoModal'>) {
  const close = useCloseScreen();
  // If a card is still open on the next day, it is opened again with new params, and the date must be stored again.
  useEffect(() => void setShowingPromoDate(), [route.params]);
  return <SeasonalCard type={route.params.type} onClose={close} />;
}
