import { useEffect, useRef, useState, type ComponentRef } from 'react';
import type { View } from 'react-native';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { DEVICE_HEIGHT } from '../../components/theme/style.constants';

const STEP = 20;
const LOOK_EVERY = 200;

/**
 * How many rows of a long list to draw: more and more as the customer comes near the last one. It is the screen that
 * scrolls, and a lazy list inside it would draw all rows at once; so this looks now and then how far their end is.
 */
export function useRowsInReach(total: number) {
  const list = useRef<ComponentRef<typeof View>>(null);
  const [count, setCount] = useState(STEP);
  const isFocused = useIsScreenFocused();
  const isGrowing = isFocused && count < total;

  useEffect(() => {
    if (!isGrowing) return;
    const timer = setInterval(() => {
      list.current?.measureInWindow((_left, top, _width, height) => {
        // What is hidden has no height.
        if (height > 0 && top + height < 3 * DEVICE_HEIGHT) setCount((before) => before + STEP);
      });
    }, LOOK_EVERY);
    return () => clearInterval(timer);
  }, [isGrowing]);

  return { list, count };
}
