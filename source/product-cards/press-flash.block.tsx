import { useEffect } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring } from 'react-native-reanimated';

const SPRING = { duration: 100, dampingRatio: 1 };

/**
 * A card's answer to a tap: a veil in its own colour that comes and goes once.
 * It is made at the tap, so the cards of a list carry no animation.
 */
export function PressFlash({ style }: { style: StyleProp<ViewStyle> }) {
  const opacity = useSharedValue(0);
  const look = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => opacity.set(withSequence(withSpring(0.1, SPRING), withSpring(0, SPRING))), [opacity]);
  return <Animated.View style={[StyleSheet.absoluteFill, styles.veil, style, look]} />;
}

const styles = StyleSheet.create({ veil: { pointerEvents: 'none' } });
