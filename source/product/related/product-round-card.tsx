import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { Picture } from '../../components/pictures/picture';
import { color, indent, PRESSED_OPACITY } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';

/** Of every circle of the strip. */
export const ONE_CAPSULE_SIZE = 66;
const CHECK_ICON_SIZE = 16;

type ProductRoundCardProps = {
  /** What a screen reader says. */
  name: string;
  imageUrl?: string;
  onPress?: () => void;
  /** Shows the check badge. */
  selected?: boolean;
  cardSize?: number;
};

/** A product as a round picture. */
export function ProductRoundCardBlock({
  name,
  imageUrl = '',
  onPress,
  selected = false,
  cardSize = ONE_CAPSULE_SIZE,
}: ProductRoundCardProps) {
  const borderColor = useColorValue(color.buttonBorder, color.grayMedial);
  const ground = useColorValue(color.white, color.colorBlockColorPrimary);
  const ink = useColorValue(color.dark, color.grayLighter);
  const circle = { width: cardSize, height: cardSize, borderRadius: cardSize / 2, borderColor };

  return (
    <Pressable
      testID="capsule-product"
      role="link"
      aria-label={name}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View style={[styles.circle, circle]}>
        <Picture uri={imageUrl} width="100%" height={cardSize - 2} resizeMode="cover" priority="high" />
      </View>
      {selected && (
        <View testID="capsule-check" style={[styles.badge, { borderColor, backgroundColor: ground }]}>
          <Icon name="check" width={10} height={8} fill={ink} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: PRESSED_OPACITY, transform: [{ scale: 0.8 }] },
  // White, as the pictures are, in the dark theme too.
  circle: { borderWidth: 1, overflow: 'hidden', backgroundColor: color.white },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: CHECK_ICON_SIZE,
    height: CHECK_ICON_SIZE,
    borderWidth: 1,
    borderRadius: indent.medial,
  },
});
