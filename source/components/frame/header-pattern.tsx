import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { color, DEVICE_WIDTH } from '../theme/style.constants';

/** Slanted stripes over the colour of a header. */
export function HeaderPattern() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.pattern, { height: 105 + top }]}>
      <Svg aria-hidden width="100%" height="100%" viewBox="0 0 414 150" preserveAspectRatio="xMidYMax slice">
        <Path d="M-40 150 34 0h46L6 150zM330 150 404 0h70l-74 150z" fill={color.white} opacity={0.08} />
        <Path d="M22 150 96 0h14L36 150zM286 150 360 0h28l-74 150z" fill={color.white} opacity={0.14} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  pattern: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: DEVICE_WIDTH,
  },
});
