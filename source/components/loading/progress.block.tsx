import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { color as colors, convertHexToRgba } from '../theme/style.constants';

type ProgressBlockProps = {
  /** If false, the ring stays full. */
  isProgress: boolean;
  duration: number;
  color?: string;
};

const SIZE = 18;
const STROKE = 3;
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
const HALF_DARK = convertHexToRgba(colors.dark, 0.5);

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A ring that empties in the given time. */
export function ProgressBlock({ isProgress, duration, color = HALF_DARK }: ProgressBlockProps) {
  const elapsed = useSharedValue(0);
  const arc = useAnimatedProps(() => ({ strokeDashoffset: elapsed.get() * LENGTH }));

  useEffect(() => {
    if (!isProgress) return;
    // The ring shows the remaining time, so it also runs if the phone is set to reduced motion.
    elapsed.set(withTiming(1, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
    return () => elapsed.set(0);
  }, [isProgress, duration, elapsed]);

  return (
    <View aria-hidden testID="countdown" style={styles.ring}>
      <Svg width={SIZE} height={SIZE}>
        <AnimatedCircle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={RADIUS}
          fill="none"
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          strokeDasharray={[LENGTH, LENGTH]}
          animatedProps={arc}
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  // A circle is drawn clockwise from three o'clock; this one runs counter-clockwise from the top.
  ring: { width: SIZE, height: SIZE, transform: [{ scaleX: -1 }, { rotate: '-90deg' }] },
});
