import { Text, View } from 'react-native';
import { useShopsContext } from '../../catalog-data/shops/shops.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { layOutSizes, ShopWithSizes } from './shop-stock.model';

export const SHOP_CARD_HEIGHT = 380;
const SHOP_CARD_WIDTH = 200;
const AVAILABLE_SIZES_HEADING_HEIGHT = 28;
const ROW_OF_SIZES_HEIGHT = 20;

type SizesLayout = ReturnType<typeof layOutSizes>;
type ShopRestsItemProps = {
  shop: ShopWithSizes;
  selectedSize: string;
  layout: SizesLayout;
  isProgress: boolean;
  onOrder: () => void;
};

export function ShopRestsItem({ shop, selectedSize, layout, isProgress, onOrder }: ShopRestsItemProps) {
  const { i18n } = useLocalesContext();
  const record = useShopsContext(({ shops }) => shops[shop.id]);
  const styles = useStyles();
  return (
    <View testID="shop-card" style={styles.card}>
      <View style={styles.place}>
        <Text style={styles.name}>{record?.name}</Text>
        <Text style={styles.address}>{record?.address}</Text>
      </View>
      <AvailableSizesList sizes={shop.sizes} selectedSize={selectedSize} {...layout} />
      {shop.pickup === 1 && (
        <Button primary isProgress={isProgress} onPress={onOrder} style={styles.button}>
          <ButtonText>{i18n._('2TuLdE') /* Оформити */}</ButtonText>
        </Button>
      )}
    </View>
  );
}

type AvailableSizesListProps = SizesLayout & { sizes: string[]; selectedSize: string };

function AvailableSizesList({ sizes, selectedSize, numberOfRows, sizesInRow }: AvailableSizesListProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={{ height: AVAILABLE_SIZES_HEADING_HEIGHT + ROW_OF_SIZES_HEIGHT * numberOfRows }}>
      <Text style={styles.sizesHeading}>{i18n._('41kLWs') /* Доступні розміри */}</Text>
      <View style={styles.sizes}>
        {sizes.map((size) => (
          <Text
            key={size}
            numberOfLines={1}
            style={[styles.size, { width: `${100 / sizesInRow}%` }, size === selectedSize && styles.sizeChosen]}
          >
            {size}
          </Text>
        ))}
      </View>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  card: {
    gap: indent.medial,
    width: SHOP_CARD_WIDTH,
    height: SHOP_CARD_HEIGHT,
    padding: indent.doubleMiddle,
    borderRadius: indent.medial,
    backgroundColor: tone.surface,
  },
  // High enough for five lines, so that the sizes start at the same height in all cards.
  place: { gap: indent.small, minHeight: 110 },
  name: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    fontWeight: '700',
    color: tone.ink,
  },
  address: {
    fontSize: font.middleFont,
    lineHeight: lineHeight.preDefault,
    color: tone.paleInk,
  },
  sizesHeading: {
    height: AVAILABLE_SIZES_HEADING_HEIGHT,
    fontSize: font.middleFont,
    lineHeight: AVAILABLE_SIZES_HEADING_HEIGHT,
    color: tone.paleInk,
  },
  sizes: { flexDirection: 'row', flexWrap: 'wrap' },
  size: {
    fontSize: font.middleFont,
    lineHeight: ROW_OF_SIZES_HEIGHT,
    color: tone.ink,
  },
  sizeChosen: { fontWeight: '700' },
  button: { marginTop: 'auto' },
}));
