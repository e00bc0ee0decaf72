import Animated, { css } from 'react-native-reanimated';
import { Icon } from './icon';

/** Points down at what is closed, and up once it is open. */
export const TurningArrow = ({ isOpen, size = 15 }: { isOpen: boolean; size?: number }) => (
  <Animated.View style={[moves.arrow, isOpen && moves.arrowUp]}>
    {/* The drawing lies in the right half of its box, and would swing around instead of turning on the spot. */}
    <Icon name="arrowRightRounded" width={size} height={size} style={{ left: -size / 5 }} />
  </Animated.View>
);

const moves = css.create({
  arrow: { transform: [{ rotate: '90deg' }], transitionProperty: 'transform', transitionDuration: 150 },
  arrowUp: { transform: [{ rotate: '270deg' }] },
});
