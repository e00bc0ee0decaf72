import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '../../components/pictures/picture';
import { color, PRESSED_OPACITY } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { CheckBadge } from '../check-badge';

/** The diameter of every circle in the strip of capsules (outfits). */
export const ONE_CAPSULE_SIZE = 66;

type ProductRoundCardProps = {
  /** The text for screen readers. */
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
  const borderColor = useTone().border;
  const circle = { width: cardSize, height: cardSize, borderRadius: cardSize / 2, borderColor };

  return (
    <Pressable
      testID="capsule-product"
      role="link"
      aria-label={name}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View style={[styles.circle, circle]}>
        <Picture uri={imageUrl} width="100%" height={cardSize - 2} resizeMode="cover" priority="high" />
      </View>
      {selected && <CheckBadge />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: PRESSED_OPACITY, transform: [{ scale: 0.8 }] },
  // White like the background of the pictures, even in the dark theme.
  circle: { borderWidth: 1, overflow: 'hidden', backgroundColor: color.white },
});
