import { useEffect } from 'react';
import { useCloseScreen } from '../components/frame/use-close-screen';
import type { ScreenProps } from '../routing/route.types';
import { SeasonalCard } from './seasonal-card.block';
import { setShowingPromoDate } from './shown-informers';

/** The card of the sale as a screen of its own. Once it has been seen, no other opens that day. */
export function StickerPromoModal({ route }: ScreenProps<'stickerPromoModal'>) {
  const close = useCloseScreen();
  // A card that was left open until the next day is opened anew, with parameters of its own.
  useEffect(() => void setShowingPromoDate(), [route.params]);
  return <SeasonalCard type={route.params.type} onClose={close} />;
}
