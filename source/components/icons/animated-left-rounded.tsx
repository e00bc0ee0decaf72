import Animated, { useAnimatedProps, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { measure } from './drawing';
import type { IconProps } from './icon';
import { signs } from './signs';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const arrow = signs.arrowLeftRounded;

type AnimatedLeftRoundedProps = Pick<IconProps, 'width' | 'height' | 'style'> & { fill: string };

/** The rounded left arrow. Changes of its colour and size are animated. */
export function AnimatedLeftRounded({ fill, style, ...wanted }: AnimatedLeftRoundedProps) {
  const { width, height } = measure(arrow, wanted.width, wanted.height);
  const size = useAnimatedStyle(() => ({ width: withTiming(width), height: withTiming(height) }));
  // Animates `color`, because in a browser react-native-svg ignores an animated `fill`.
  const paint = useAnimatedProps(() => ({ color: withTiming(fill) }));
  return (
    <Animated.View style={[style, size]}>
      <Svg width="100%" height="100%" viewBox={arrow.viewBox} aria-hidden>
        <AnimatedPath d={arrow.shapes[0]!.path} fill="currentColor" animatedProps={paint} />
      </Svg>
    </Animated.View>
  );
}
