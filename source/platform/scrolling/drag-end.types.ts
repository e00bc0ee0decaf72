import type { ScrollViewProps } from 'react-native';

/** Gives a vertical list the props by which it tells how far it was scrolled when the customer let go of it. */
export type UseDragEnd = (onDragEnd: (offset: number) => void) => ScrollViewProps;
