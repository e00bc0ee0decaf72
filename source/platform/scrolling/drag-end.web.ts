import { useRef } from 'react';
import type { UseDragEnd } from './drag-end.types';

/** This many milliseconds without movement count as rest. */
const QUIET = 100;

/**
 * Calls `onDragEnd` when the list comes to rest, because a browser doesn't report the end of a drag, and a mouse wheel
 * doesn't drag at all.
 */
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
