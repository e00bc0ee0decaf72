import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { color, getCustomFontSize, indent } from '../../components/theme/style.constants';
import { DEFAULT_STACK_CARD_BLOCK_SIZE, SLIDER_ANIMATION_DURATION, STACK_CARD_LIMIT } from './slider.constants';
import { getLabelSize } from './slider.model';

type PileLabelProps = {
  texts: readonly [small: string, big: string];
  /** Null until the pile has been measured. */
  roomWidth: number | null;
  pose: SharedValue<number>;
};

// A speech bubble whose tip points at the cards.
const BUBBLE =
  'M8 2h84a6 6 0 0 1 6 6v27a6 6 0 0 1-6 6H57l-5.6 5.8a2 2 0 0 1-2.8 0L43 41H8a6 6 0 0 1-6-6V8a6 6 0 0 1 6-6z';

/** The yellow sign above a pile. */
export function PileLabel({ texts: [small, big], roomWidth, pose }: PileLabelProps) {
  const isMeasured = roomWidth !== null;
  const size = getLabelSize(roomWidth ?? DEFAULT_STACK_CARD_BLOCK_SIZE);
  const fade = useSharedValue(0);
  const look = useAnimatedStyle(() => ({ opacity: fade.get(), transform: [{ translateY: -10 - 10 * pose.get() }] }));

  useEffect(() => {
    if (isMeasured) fade.set(withTiming(1, { duration: SLIDER_ANIMATION_DURATION }));
  }, [fade, isMeasured]);

  return (
    <Animated.View aria-hidden testID="pile-label" style={[styles.label, size, look]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg {...size} viewBox="0 0 100 50">
          {/* A drawn shadow, because a view's own shadow would be a rectangle. */}
          <Path d={BUBBLE} transform="translate(0 1)" stroke={color.black} strokeWidth={3} opacity={0.04} />
          <Path d={BUBBLE} transform="translate(0 1)" stroke={color.black} strokeWidth={1} opacity={0.08} />
          <Path d={BUBBLE} fill={color.yellowAccent} />
        </Svg>
      </View>
      <Text allowFontScaling={false} style={[styles.text, styles.small]}>
        {small}
      </Text>
      <Text allowFontScaling={false} style={[styles.text, styles.big]}>
        {big}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: 0,
    zIndex: STACK_CARD_LIMIT,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: indent.medial,
  },
  text: { textTransform: 'uppercase', color: color.dark },
  small: { fontSize: getCustomFontSize(11), fontWeight: '600' },
  big: { fontSize: 14, fontWeight: '900' },
});
