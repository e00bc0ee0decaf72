import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';
import { color, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { useColorValue, useTone } from '../../components/theme/theme.provider';

/** For each square: the value of `pulse` at which it is brightest, and its opacity at the values 0, `peak` and 1. */
const SQUARES = [
  { peak: 0.8, opacities: [0, 1, 0.9] },
  { peak: 0.6, opacities: [0, 1, 0] },
  { peak: 0.4, opacities: [0, 1, 0] },
  { peak: 0.2, opacities: [0.9, 1, 0] },
];

/** Shows no text, because the language is not known yet. */
export function LoadingScreen() {
  const backgroundColor = useTone().surface;
  const ink = useColorValue(color.graphite, color.colorBlockGrayLight);
  const pulse = useSharedValue(0.2);

  useEffect(() => {
    pulse.set(withRepeat(withTiming(0.8, { duration: 1000, easing: Easing.linear }), -1, true));
    return () => cancelAnimation(pulse);
  }, [pulse]);

  return (
    <View testID="loading-screen" style={[styles.screen, { backgroundColor }]}>
      <Icon name="zelvoraLogoClean" width={DEVICE_WIDTH / 2} height={40} fill={ink} />
      <View style={styles.squares}>
        {SQUARES.map((square) => (
          <Square key={square.peak} {...square} pulse={pulse} ink={ink} />
        ))}
      </View>
    </View>
  );
}

type SquareProps = (typeof SQUARES)[number] & { pulse: SharedValue<number>; ink: string };

function Square({ peak, opacities, pulse, ink }: SquareProps) {
  const glow = useAnimatedStyle(() => ({ opacity: interpolate(pulse.get(), [0, peak, 1], opacities) }));
  return <Animated.View style={[styles.square, { backgroundColor: ink }, glow]} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  squares: { flexDirection: 'row', marginTop: indent.small },
  square: { width: 12, height: 12, margin: indent.small },
});
