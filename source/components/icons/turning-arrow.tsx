import Animated, { css } from 'react-native-reanimated';
import { Icon } from './icon';

/** An arrow that points down while something is closed, and up while it is open. */
export const TurningArrow = ({ isOpen, size = 15 }: { isOpen: boolean; size?: number }) => (
  <Animated.View style={[moves.arrow, isOpen && moves.arrowUp]}>
    {/* The drawing is in the right half of its box. Without `left`, it would swing instead of turning in place. */}
    <Icon name="arrowRightRounded" width={size} height={size} style={{ left: -size / 5 }} />
  </Animated.View>
);

const moves = css.create({
  arrow: { transform: [{ rotate: '90deg' }], transitionProperty: 'transform', transitionDuration: 150 },
  arrowUp: { transform: [{ rotate: '270deg' }] },
});
