import { useEffect, useRef, useState } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { createPose } from './pile-pose';
import { SLIDER_ANIMATION_DURATION } from './slider.constants';

const MOVE = { duration: SLIDER_ANIMATION_DURATION, easing: Easing.out(Easing.cubic) };

/**
 * A pile's pose: 0 at rest, 1 when raised. Each change of `trigger` moves the pile to the other pose. When its screen
 * is left, the pile returns to rest.
 */
export function usePilePose(trigger: unknown, isFocused: boolean) {
  const value = useSharedValue(0);
  const [pose] = useState(() => createPose((next) => value.set(withTiming(next, MOVE))));
  const lastTrigger = useRef(trigger);

  useEffect(() => {
    if (!isFocused) pose.rest();
    else if (!Object.is(trigger, lastTrigger.current)) pose.toggle();
    lastTrigger.current = trigger;
  }, [pose, trigger, isFocused]);
  useEffect(() => pose.stop, [pose]);

  return value;
}
