import { View } from 'react-native';
import Animated, { css, cubicBezier, FadeIn } from 'react-native-reanimated';
import { useProgressRole } from '../../components/loading/use-progress-role';
import { color, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { SIZE_CARD_HEIGHT, SIZE_CARD_WIDTH } from '../../product/sizes/size-card.constants';

/** Stands in for the first row of sizes. */
export function SizesItemsLoader() {
  const progress = useProgressRole();
  const styles = useStyles();
  return (
    <Animated.View entering={FadeIn}>
      <Animated.View {...progress} style={[styles.row, pulse]}>
        <View style={styles.card} />
        <View style={styles.card} />
        <View style={styles.card} />
      </Animated.View>
    </Animated.View>
  );
}

const MIN_ANIMATION_OPACITY = 0.3;
const FADE = 800;
const RETURN = 400;
const pulse = {
  animationName: css.keyframes({
    '0%': { opacity: 1 },
    [`${(100 * FADE) / (FADE + RETURN)}%`]: { opacity: MIN_ANIMATION_OPACITY },
    '100%': { opacity: 1 },
  }),
  animationDuration: FADE + RETURN,
  animationTimingFunction: cubicBezier(0.65, 0, 0.35, 1),
  animationIterationCount: 2,
} as const;

const useStyles = createStyle(({ colorValue }) => ({
  row: { flexDirection: 'row', gap: indent.medial },
  card: {
    width: SIZE_CARD_WIDTH,
    height: SIZE_CARD_HEIGHT,
    borderRadius: indent.small,
    backgroundColor: colorValue(color.grayLight, color.colorBlockWhite),
  },
}));
