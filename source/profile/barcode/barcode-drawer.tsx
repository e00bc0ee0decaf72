import { useState } from 'react';
import { useLoad } from '../../core/stores/use-load';

/** The club card's barcode for the till. It comes out from under the card while `isShow` holds. */
export function BarcodeBlock({ isShow }: { isShow: boolean }) {
  // Most visits end without a turn to the card, so the code that draws bars waits for the first.
  const [isNeeded, setIsNeeded] = useState(isShow);
  if (isShow && !isNeeded) setIsNeeded(true);
  const file = useLoad(async () => (isNeeded ? import('./card-drawer') : null), [isNeeded]).value;

  return file && <file.CardDrawer isShow={isShow} />;
}
