// Stand-ins until the scanner has its sheets: they take what those will take, and offer no shops to choose from.
import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import type { Shop } from '../catalog-data/shops/shop.schema';
import { Button } from '../components/buttons/button';
import { ButtonText } from '../components/buttons/button-text';
import { BottomSheetModal } from '../components/sheets/bottom-sheet.modal';
import { color, font, indent } from '../components/theme/style.constants';
import { createStyle } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';

type SheetProps = { isOpen: boolean; onClosed: () => void };

export function ChooseShopModal(sheet: SheetProps) {
  const { i18n } = useLocalesContext();
  return <ShopSheet {...sheet} text={i18n._('SP/X9W') /* Щоб почати сканування оберіть магазин… */} />;
}

type ConfirmStoreModalProps = SheetProps & { prefferedShop: Shop; onShowSelectShop: () => void };

export function ConfirmStoreModal({ prefferedShop, onShowSelectShop, ...sheet }: ConfirmStoreModalProps) {
  const { i18n } = useLocalesContext();
  const chooseAnother = () => {
    sheet.onClosed();
    onShowSelectShop();
  };
  return (
    <ShopSheet {...sheet} text={prefferedShop.name}>
      <Button whiteBordered onPress={chooseAnother}>
        <ButtonText>{i18n._('E/4946') /* Обрати інший магазин */}</ButtonText>
      </Button>
    </ShopSheet>
  );
}

function ShopSheet({ text, children, ...sheet }: PropsWithChildren<SheetProps & { text: string }>) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <BottomSheetModal {...sheet} title={i18n._('UEOUkb') /* Оберіть магазин */} adjustToContentHeight>
      <View style={styles.content}>
        <Text style={styles.text}>{text}</Text>
        {children}
      </View>
    </BottomSheetModal>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  content: { gap: indent.default, padding: indent.default },
  text: { fontSize: font.defaultFont, color: colorValue(color.dark, color.grayLighter) },
}));
