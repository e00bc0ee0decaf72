import { useRef, type ReactNode } from 'react';
import { Pressable, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { DOUBLE_TAP } from '../../platform/taps/second-tap';

type AnimatedPressableProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Called when the press animation has ended. */
  onPress?: (event: GestureResponderEvent) => void;
};

const PRESSED = 0.8;
// Both springs together take about 150 ms. If they took longer, each tap would feel late. With a larger mass, they
// couldn't be this fast.
const SPRING = { duration: 50, dampingRatio: 1, mass: 0.1 };

const AnimatedTouchable = Animated.createAnimatedComponent(Pressable);

export function AnimatedPressable({ children, style, onPress }: AnimatedPressableProps) {
  const value = useSharedValue(1);
  const lastPress = useRef(-Infinity);
  const look = useAnimatedStyle(() => ({
    opacity: value.get(),
    transform: [{ scale: interpolate(value.get(), [PRESSED, 1], [0.98, 1]) }],
  }));

  const press = (event: GestureResponderEvent) => {
    const now = performance.now();
    // A double tap would open the same screen twice.
    const isSecondTap = now - lastPress.current < DOUBLE_TAP;
    lastPress.current = now;
    if (isSecondTap) return;

    const act = () => onPress?.(event);
    value.set(
      withSequence(
        withSpring(PRESSED, SPRING),
        withSpring(1, SPRING, (hasEnded) => {
          if (hasEnded) scheduleOnRN(act);
        }),
      ),
    );
  };

  return (
    <AnimatedTouchable role="button" onPress={press} style={[style, look]}>
      {children}
    </AnimatedTouchable>
  );
}
