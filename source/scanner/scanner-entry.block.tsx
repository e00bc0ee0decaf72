import { useEffect, useState, type ReactNode } from 'react';
import { shopSchema, type Shop } from '../catalog-data/shops/shop.schema';
import { useIsScreenFocused } from '../components/frame/use-is-screen-focused';
import { useModalState } from '../components/sheets/use-modal-state';
import { useBoolean } from '../components/use-boolean';
import { PREFFERED_STORE_KEY } from '../core/storage/preferences.constants';
import { getAsyncStorageData } from '../core/storage/storage';
import { ChooseShopModal, ConfirmStoreModal } from './shop-sheets.block';

type ScannerEntryProps = {
  /** Draws what is tapped. */
  children: (open: () => void) => ReactNode;
};

/** Leads to the scanner by way of the shop in which the customer stands. */
export function ScannerEntry({ children }: ScannerEntryProps) {
  const prefferedShop = usePrefferedShop();
  const [isChoosing, choice] = useModalState();
  const [isConfirming, confirmation] = useModalState();
  // Most customers never scan anything: the sheets, and the shops in them, wait for the first who does.
  const [isWanted, wanted] = useBoolean();

  const open = () => {
    wanted.on();
    (prefferedShop ? confirmation : choice).open();
  };

  return (
    <>
      {children(open)}
      {isWanted && <ChooseShopModal isOpen={isChoosing} onClosed={choice.close} />}
      {isWanted && prefferedShop && (
        <ConfirmStoreModal
          isOpen={isConfirming}
          onClosed={confirmation.close}
          prefferedShop={prefferedShop}
          onShowSelectShop={choice.open}
        />
      )}
    </>
  );
}

/** Choosing a shop leads on to the scanner, so it is read again whenever the screen is covered or uncovered. */
function usePrefferedShop() {
  const isFocused = useIsScreenFocused();
  const [shop, setShop] = useState<Shop>();
  useEffect(() => {
    void getAsyncStorageData(PREFFERED_STORE_KEY).then((stored) => {
      setShop((held) => shopSchema.safeParse(stored).data ?? held);
    });
  }, [isFocused]);
  return shop;
}
