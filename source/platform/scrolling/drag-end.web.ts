import { useRef } from 'react';
import type { UseDragEnd } from './drag-end.types';

/** So many milliseconds without a move count as rest. */
const QUIET = 100;

/** A browser does not report the end of a drag, and a wheel has none: the list's coming to rest stands for it. */
export const useDragEnd: UseDragEnd = (onDragEnd) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent: { contentOffset } }) {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => onDragEnd(contentOffset.y), QUIET);
    },
  };
};
