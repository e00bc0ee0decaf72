import { useEffect } from 'react';
import { Keyboard, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import {
  BARCODE_SCANNER_CLICK_EVENT,
  BARCODE_SCANNER_VIEW_EVENT,
  LOG_CUSTOM_EVENT,
} from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { Icon } from '../../components/icons/icon';
import { pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ScannerEntry } from '../../scanner/shop-choice/scanner-entry.block';

const SEARCH_BUTTON = 46;

export function ScannerButton({ onPress, style }: { onPress: () => void; style: StyleProp<ViewStyle> }) {
  const { i18n } = useLocalesContext();

  useEffect(() => void sendAnalyticsEvent(LOG_CUSTOM_EVENT, {}, BARCODE_SCANNER_VIEW_EVENT), []);

  const press = (openScanner: () => void) => {
    onPress();
    void sendAnalyticsEvent(LOG_CUSTOM_EVENT, {}, BARCODE_SCANNER_CLICK_EVENT);
    Keyboard.dismiss();
    openScanner();
  };

  return (
    <ScannerEntry>
      {(openScanner) => (
        <Pressable
          role="button"
          aria-label={i18n._('BB86o6') /* Сканувати товар */}
          testID="scanner-button"
          onPress={() => press(openScanner)}
          style={(state) => [styles.button, style, pressableStyle(state)]}
        >
          <Icon name="scanner" />
        </Pressable>
      )}
    </ScannerEntry>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', width: SEARCH_BUTTON } });
