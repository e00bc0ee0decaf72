import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { color, indent } from '../../components/theme/style.constants';

/** A page's dot. The dot of the visible page is an empty ring. */
export const AnimatedDot = memo(function AnimatedDot({ isActive }: { isActive: boolean }) {
  const activity = useSharedValue(isActive ? 1 : 0);
  useEffect(() => {
    activity.set(withSpring(isActive ? 1 : 0, { damping: 100 }));
  }, [activity, isActive]);

  const fill = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(activity.get(), [0, 1], [color.white, 'transparent']),
  }));
  return <Animated.View style={[styles.dot, fill]} />;
});

const styles = StyleSheet.create({
  dot: {
    width: 6,
    height: 6,
    marginHorizontal: indent.mini,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: color.white,
  },
});
