import { View } from 'react-native';
import Animated, { css, cubicBezier, FadeIn } from 'react-native-reanimated';
import { useProgressRole } from '../../components/loading/use-progress-role';
import { color, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { SizeCell } from './size-cell';

/** Shows `count` placeholders while the sizes are loading. */
export function SizesItemsLoader({ count }: { count: number }) {
  const progress = useProgressRole();
  const styles = useStyles();
  return (
    <Animated.View entering={FadeIn}>
      <Animated.View {...progress} style={[styles.row, pulse]}>
        {Array.from({ length: count }, (_, place) => (
          <SizeCell key={place}>
            <View style={styles.card} />
          </SizeCell>
        ))}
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
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: indent.medial },
  card: {
    flex: 1,
    borderRadius: indent.small,
    backgroundColor: colorValue(color.grayLight, color.colorBlockWhite),
  },
}));
