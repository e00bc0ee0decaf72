import { useEffectEvent, useLayoutEffect, useRef, type ComponentRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { nestedScroll } from '../../platform/scrolling/nested-scroll';

const LOOK = {
  ...nestedScroll.props,
  horizontal: true,
  bounces: false,
  overScrollMode: 'never',
  showsHorizontalScrollIndicator: false,
  scrollEventThrottle: 16,
} as const;

/**
 * The props of a scroll view inside a card. When the card gets another `owner`, the view jumps to `start`,
 * which costs far less than making it anew.
 */
export function useSidewaysScroll(owner: unknown, start = 0, onMove?: (offset: number) => void) {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);

  const rewind = useEffectEvent(() => {
    if (offset.current === start) return;
    offset.current = start;
    ref.current?.scrollTo({ x: start, animated: false });
  });
  useLayoutEffect(() => rewind(), [owner]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
    onMove?.(offset.current);
  };

  return { ...LOOK, ref, onScroll };
}
