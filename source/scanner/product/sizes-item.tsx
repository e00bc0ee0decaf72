import { Pressable, Text, View } from 'react-native';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import { color, font, indent, PRESSED_OPACITY } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SIZE_CARD_HEIGHT, SIZE_CARD_WIDTH } from '../../product/sizes/size-card.constants';
import { getEuroSizeText } from './euro-size.model';

type SizesItemProps = {
  option: string;
  isShoes: boolean;
  sizesGrid: SizesGrid | null;
  /** Without it the card only tells of a size. */
  onPress?: () => void;
  isSelectedSize?: boolean;
};

export function SizesItem({ option, isShoes, sizesGrid, onPress, isSelectedSize = false }: SizesItemProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const euroSizeText = getEuroSizeText(option, sizesGrid);

  const label = (
    <>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.size}>
        {isShoes ? `${option} ${i18n._('9uWBS2') /* см */}` : option}
      </Text>
      {euroSizeText !== null && (
        <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.euroSize}>
          {euroSizeText}
        </Text>
      )}
    </>
  );
  if (!onPress) return <View style={styles.card}>{label}</View>;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelectedSize}
      onPress={onPress}
      style={({ pressed }) => [styles.card, isSelectedSize && styles.chosen, pressed && styles.pressed]}
    >
      {label}
    </Pressable>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE_CARD_WIDTH,
    height: SIZE_CARD_HEIGHT,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: colorValue(color.buttonBorder, color.grayMedial),
  },
  chosen: { borderWidth: 2, borderColor: colorValue(color.dark, color.grayLighter) },
  pressed: { opacity: PRESSED_OPACITY },
  size: { fontSize: font.defaultFont, fontWeight: '700', color: colorValue(color.dark, color.grayLighter) },
  euroSize: { fontSize: font.smallFont, textAlign: 'center', color: colorValue(color.dark, color.grayLighter) },
}));
