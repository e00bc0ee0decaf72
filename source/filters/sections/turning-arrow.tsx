import Animated, { css } from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';

/** Points down at what is closed, and up once it is open. */
export const TurningArrow = ({ isOpen }: { isOpen: boolean }) => (
  <Animated.View style={[moves.arrow, isOpen && moves.arrowUp]}>
    <Icon name="arrowRightRounded" width={15} height={15} style={moves.tip} />
  </Animated.View>
);

const moves = css.create({
  arrow: { transform: [{ rotate: '90deg' }], transitionProperty: 'transform', transitionDuration: 150 },
  arrowUp: { transform: [{ rotate: '270deg' }] },
  // The drawing lies in the right half of its box, and would swing around instead of turning on the spot.
  tip: { left: -3 },
});
