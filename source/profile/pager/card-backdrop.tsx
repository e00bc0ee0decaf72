import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { DEVICE_HEIGHT, DEVICE_WIDTH, GREEN_GRADIENT, ORANGE_GRADIENT } from '../../components/theme/style.constants';
import { CLIPPED } from '../../platform/views/overflow';

const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

/** The background behind card and bonuses, light in both themes. It doesn't move with the pages. */
export function CardBackdrop({ scrollOffset }: { scrollOffset: SharedValue<number> }) {
  const cardPage = useAnimatedStyle(() => ({ opacity: interpolate(scrollOffset.get(), [0, DEVICE_WIDTH], [0, 1]) }));
  return (
    <View style={[StyleSheet.absoluteFill, CLIPPED]}>
      <LinearGradient colors={ORANGE_GRADIENT} start={LEFT} end={RIGHT} style={styles.ground} />
      <Animated.View style={[styles.ground, cardPage]}>
        <LinearGradient colors={GREEN_GRADIENT} start={LEFT} end={RIGHT} style={styles.ground} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Higher than needed: if the background grew with the barcode's drawer, it would be painted again in every frame.
  ground: { position: 'absolute', top: 0, left: 0, width: DEVICE_WIDTH, height: DEVICE_HEIGHT },
});
