import { Text, View } from 'react-native';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { MonobankProductItem } from './monobank-product-item';
import { getLineSize, type PayPartsProduct } from './pay-parts.model';

type MonobankPayPartsModalProps = {
  products: PayPartsProduct[];
  isOpen: boolean;
  onClosed: () => void;
  onOpenChange?: (isOpen: boolean) => void;
  onPressHandler: (product: PayPartsProduct) => void;
};

/** Lets the customer choose the one product to pay for in parts. */
export function MonobankPayPartsModal({ products, onPressHandler, ...sheet }: MonobankPayPartsModalProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <BottomSheetModal
      title={i18n._('a9Ba1E') /* Оберіть товар який хочете оплатити частинами */}
      adjustToContentHeight
      {...sheet}
      headerComponent={
        // В одному замовленні лише один товар може бути оплачено частинами
        <Text style={styles.note}>{i18n._('9c108O')}</Text>
      }
    >
      <View style={styles.list}>
        {products.map((product) => (
          <MonobankProductItem
            key={`${product.id}-${getLineSize(product)}`}
            product={product}
            onPress={() => onPressHandler(product)}
          />
        ))}
      </View>
    </BottomSheetModal>
  );
}

const useStyles = createStyle(({ tone }) => ({
  note: {
    paddingHorizontal: indent.default,
    paddingBottom: indent.doubleMiddle,
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    textAlign: 'center',
    color: tone.paleInk,
  },
  list: { gap: indent.doubleMiddle, padding: indent.default, paddingTop: 0 },
}));
