import { Fragment, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SLIDER_ANIMATION_DURATION as duration } from '../slider.constants';

/** A layer over its parent. It fades in when it gets content, and still shows the last content while it fades out. */
export function Fade({ children }: { children: ReactNode }) {
  const isShown = Boolean(children);
  // Content that appears while the last content is still fading out is mounted from scratch.
  const [held, setHeld] = useState({ content: children, isShown, showing: 0 });
  if (isShown ? held.content !== children || !held.isShown : held.isShown) {
    setHeld({ content: children || held.content, isShown, showing: held.showing + Number(isShown && !held.isShown) });
  }

  const opacity = useSharedValue(0);
  const look = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    opacity.set(withTiming(Number(isShown), { duration }));
    if (isShown) return;
    // A timer removes the content, because an animation under another screen may never report its end.
    const end = setTimeout(() => setHeld((last) => ({ ...last, content: null })), duration);
    return () => clearTimeout(end);
  }, [isShown, opacity]);

  if (!held.content) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, !isShown && styles.leaving, look]}>
      <Fragment key={held.showing}>{held.content}</Fragment>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { zIndex: 1000 }, leaving: { pointerEvents: 'none' } });
