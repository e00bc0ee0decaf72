import { View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';
import { color } from '../../components/theme/style.constants';
import { createStyle, useColorValue } from '../../components/theme/theme.provider';

/** Only shows a state: the row around it takes the tap. */
export function AnimatedCheckbox({ isChecked }: { isChecked: boolean }) {
  const styles = useStyles();
  return (
    <View style={styles.ring}>
      <Animated.View style={[styles.disc, moves.disc, isChecked && moves.discShown]} />
      <Animated.View style={[moves.tick, isChecked && moves.tickShown]}>
        <Icon name="check" width={10} height={8} fill={useColorValue(color.white, color.dark)} />
      </Animated.View>
    </View>
  );
}

const change = { transitionDuration: 200, transitionTimingFunction: 'linear' } as const;
const moves = css.create({
  disc: { opacity: 0, transitionProperty: 'opacity', ...change },
  discShown: { opacity: 1 },
  tick: { transform: [{ scale: 0 }], transitionProperty: 'transform', ...change },
  tickShown: { transform: [{ scale: 1 }] },
});

const SIZE = 16;

const useStyles = createStyle(({ colorValue }) => ({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderRadius: SIZE / 2,
    borderColor: colorValue(color.checkbox, color.white),
    backgroundColor: colorValue(color.white, color.dark),
  },
  // Large enough to cover the ring's border too.
  disc: {
    position: 'absolute',
    top: -1,
    left: -1,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colorValue(color.dark, color.white),
  },
}));
