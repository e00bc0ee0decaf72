import { lazy, useState, type ReactNode } from 'react';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { LazyBlock } from '../../components/loading/lazy-block';
import { useModalState } from '../../components/sheets/use-modal-state';
import { useBoolean } from '../../components/use-boolean';
import { getPrefferedShop } from './preffered-shop';

// Most customers never scan anything: the sheets, and the shops in them, wait for the first who does.
const ChooseShopModal = lazy(() => import('./choose-shop.modal').then((file) => ({ default: file.ChooseShopModal })));
const ConfirmStoreModal = lazy(() =>
  import('./confirm-store.modal').then((file) => ({ default: file.ConfirmStoreModal })),
);

type ScannerEntryProps = {
  /** Draws what is tapped. */
  children: (open: () => void) => ReactNode;
};

/** Leads to the scanner by way of the shop in which the customer stands. */
export function ScannerEntry({ children }: ScannerEntryProps) {
  const [prefferedShop, setPrefferedShop] = useState<Shop>();
  const [isChoosing, choice] = useModalState();
  const [isConfirming, confirmation] = useModalState();
  const [isWanted, wanted] = useBoolean();

  const open = async () => {
    wanted.on();
    // Read each time, since the other way to the scanner may have changed it.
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
