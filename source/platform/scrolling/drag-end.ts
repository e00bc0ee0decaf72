import type { UseDragEnd } from './drag-end.types';

export const useDragEnd: UseDragEnd = (onDragEnd) => ({
  onScrollEndDrag: ({ nativeEvent }) => onDragEnd(nativeEvent.contentOffset.y),
});
