import { useEffect } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring } from 'react-native-reanimated';

const SPRING = { duration: 100, dampingRatio: 1 };

/**
 * A card's visual response to a tap: an overlay in the card's colour that appears and disappears once. It is created by
 * the tap, so that the cards of a list have no animation until then.
 */
export function PressFlash({ style }: { style: StyleProp<ViewStyle> }) {
  const opacity = useSharedValue(0);
  const look = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => opacity.set(withSequence(withSpring(0.1, SPRING), withSpring(0, SPRING))), [opacity]);
  return <Animated.View style={[StyleSheet.absoluteFill, styles.veil, style, look]} />;
}

const styles = StyleSheet.create({ veil: { pointerEvents: 'none' } });
