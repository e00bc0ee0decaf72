import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { BottomSheetOptions } from '../../components/sheets/bottom-sheet';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

type ShopSheetProps = {
  children: ReactNode;
  isOpen: boolean;
  onClosed: () => void;
  headerComponent: ReactNode;
  otherProps?: BottomSheetOptions;
};

/** The common part of the two sheets that ask for the shop before the scanner opens. */
export function ShopSheet(props: ShopSheetProps) {
  const { i18n } = useLocalesContext();
  const { top } = useSafeAreaInsets();
  const styles = useStyles();
  return (
    <BottomSheetModal
      title={i18n._('UEOUkb') /* Оберіть магазин */}
      adjustToContentHeight
      modalTopOffset={top}
      containerStyle={styles.ground}
      customHeadingStyle={styles.ground}
      {...props}
    />
  );
}

const useStyles = createStyle(({ tone }) => ({
  ground: { backgroundColor: tone.page },
}));
