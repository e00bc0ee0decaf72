import { lazy, useState, type ReactNode } from 'react';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { LazyBlock } from '../../components/loading/lazy-block';
import { useModalState } from '../../components/sheets/use-modal-state';
import { useBoolean } from '../../components/use-boolean';
import { getPrefferedShop } from './preffered-shop';

// Most customers never scan anything, so the sheets and their shops are loaded only at the first tap.
const ChooseShopModal = lazy(() => import('./choose-shop.modal').then((file) => ({ default: file.ChooseShopModal })));
const ConfirmStoreModal = lazy(() =>
  import('./confirm-store.modal').then((file) => ({ default: file.ConfirmStoreModal })),
);

type ScannerEntryProps = {
  /** Renders the button. `open` is for its `onPress`. */
  children: (open: () => void) => ReactNode;
};

/** Opens the scanner, after the customer has chosen or confirmed the shop. */
export function ScannerEntry({ children }: ScannerEntryProps) {
  const [prefferedShop, setPrefferedShop] = useState<Shop>();
  const [isChoosing, choice] = useModalState();
  const [isConfirming, confirmation] = useModalState();
  const [isWanted, wanted] = useBoolean();

  const open = async () => {
    wanted.on();
    // Read at each tap, because the app has two buttons for the scanner, and the customer may have changed the shop
    // after a tap on the other button.
    const stored = await getPrefferedShop();
    setPrefferedShop(stored);
    (stored ? confirmation : choice).open();
  };

  return (
    <>
      {children(() => void open())}
      {isWanted && (
        <LazyBlock>
          <ChooseShopModal isOpen={isChoosing} onClosed={choice.close} />
        </LazyBlock>
      )}
      {prefferedShop && (
        <LazyBlock>
          <ConfirmStoreModal
            isOpen={isConfirming}
            onClosed={confirmation.close}
            prefferedShop={prefferedShop}
            onShowSelectShop={choice.open}
          />
        </LazyBlock>
      )}
    </>
  );
}
