import { useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import {
  BARCODE_SCANNER_CLICK_EVENT,
  BARCODE_SCANNER_VIEW_EVENT,
  LOG_CUSTOM_EVENT,
} from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { shopSchema, type Shop } from '../../catalog-data/shops/shop.schema';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { Icon } from '../../components/icons/icon';
import { useModalState } from '../../components/sheets/use-modal-state';
import { pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { PREFFERED_STORE_KEY } from '../../core/storage/preferences.constants';
import { getAsyncStorageData } from '../../core/storage/storage';
import { ChooseShopModal, ConfirmStoreModal } from '../../scanner/shop-sheets.block';

const SEARCH_BUTTON = 46;

/** Leads to the scanner by way of the shop in which the customer stands. */
export function ScannerButton({ onPress, style }: { onPress: () => void; style: StyleProp<ViewStyle> }) {
  const { i18n } = useLocalesContext();
  const prefferedShop = usePrefferedShop();
  const [isChoosing, choice] = useModalState();
  const [isConfirming, confirmation] = useModalState();

  useEffect(() => void sendAnalyticsEvent(LOG_CUSTOM_EVENT, {}, BARCODE_SCANNER_VIEW_EVENT), []);

  const askForShop = () => {
    onPress();
    void sendAnalyticsEvent(LOG_CUSTOM_EVENT, {}, BARCODE_SCANNER_CLICK_EVENT);
    Keyboard.dismiss();
    (prefferedShop ? confirmation : choice).open();
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={i18n._('BB86o6') /* Сканувати товар */}
        testID="scanner-button"
        onPress={askForShop}
        style={(state) => [styles.button, style, pressableStyle(state)]}
      >
        <Icon name="scanner" />
      </Pressable>
      <ChooseShopModal isOpen={isChoosing} onClosed={choice.close} />
      {prefferedShop && (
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

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', width: SEARCH_BUTTON } });
