import { lazy, useState, type ReactNode } from 'react';
import { shopSchema, type Shop } from '../../catalog-data/shops/shop.schema';
import { LateBlock } from '../../components/loading/late-block';
import { useModalState } from '../../components/sheets/use-modal-state';
import { useBoolean } from '../../components/use-boolean';
import { PREFFERED_STORE_KEY } from '../../core/storage/preferences.constants';
import { getAsyncStorageData } from '../../core/storage/storage';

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
    const { data: stored } = shopSchema.safeParse(await getAsyncStorageData(PREFFERED_STORE_KEY));
    setPrefferedShop(stored);
    (stored ? confirmation : choice).open();
  };

  return (
    <>
      {children(() => void open())}
      {isWanted && (
        <LateBlock>
          <ChooseShopModal isOpen={isChoosing} onClosed={choice.close} />
        </LateBlock>
      )}
      {prefferedShop && (
        <LateBlock>
          <ConfirmStoreModal
            isOpen={isConfirming}
            onClosed={confirmation.close}
            prefferedShop={prefferedShop}
            onShowSelectShop={choice.open}
          />
        </LateBlock>
      )}
    </>
  );
}
