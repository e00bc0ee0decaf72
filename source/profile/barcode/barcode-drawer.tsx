import { useState } from 'react';
import { useLoad } from '../../core/stores/use-load';

/** The club card's barcode for the till. It slides out from under the card while `isShow` is true. */
export function BarcodeBlock({ isShow }: { isShow: boolean }) {
  // On most visits, the customer doesn't open the card's page, so the code that draws the barcode is loaded only when
  // they do.
  const [isNeeded, setIsNeeded] = useState(isShow);
  if (isShow && !isNeeded) setIsNeeded(true);
  const file = useLoad(async () => (isNeeded ? import('./card-drawer') : null), [isNeeded]).value;

  return file && <file.CardDrawer isShow={isShow} />;
}
