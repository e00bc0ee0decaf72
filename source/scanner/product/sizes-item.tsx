import { Pressable, Text, View } from 'react-native';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import { dimWhenPressed, font } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSizeCardStyles } from '../../product/sizes/use-size-card-styles';
import { getEuroSizeText } from './euro-size.model';

type SizesItemProps = {
  option: string;
  isShoes: boolean;
  sizesGrid: SizesGrid | null;
  /** If undefined, the card only shows the size and can't be tapped. */
  onPress?: () => void;
  isSelectedSize?: boolean;
};

export function SizesItem({ option, isShoes, sizesGrid, onPress, isSelectedSize = false }: SizesItemProps) {
  const { i18n } = useLocalesContext();
  const frame = useSizeCardStyles();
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
  if (!onPress) return <View style={frame.card}>{label}</View>;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelectedSize}
      onPress={onPress}
      style={(state) => [frame.card, isSelectedSize && styles.chosen, dimWhenPressed(state)]}
    >
      {label}
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  chosen: { borderWidth: 2, borderColor: tone.ink },
  size: { fontSize: font.defaultFont, fontWeight: '700', color: tone.ink },
  euroSize: { fontSize: font.smallFont, textAlign: 'center', color: tone.ink },
}));
