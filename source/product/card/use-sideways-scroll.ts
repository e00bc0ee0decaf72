import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

const LOOK = {
  horizontal: true,
  bounces: false,
  overScrollMode: 'never',
  showsHorizontalScrollIndicator: false,
  scrollEventThrottle: 16,
} as const;

/**
 * The props of a scroll view inside a card. When the card gets another `owner`, the view goes back to its start,
 * which costs far less than making it anew.
 */
export function useSidewaysScroll(owner: unknown, onMove?: (offset: number) => void) {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);

  useLayoutEffect(() => {
    if (offset.current === 0) return;
    offset.current = 0;
    ref.current?.scrollTo({ x: 0, animated: false });
  }, [owner]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
    onMove?.(offset.current);
  };

  return { ...LOOK, ref, onScroll };
}
