import type { ScrollViewProps } from 'react-native';

/** Returns the props with which a vertical list reports its scroll offset when the customer lets go of the list. */
export type UseDragEnd = (onDragEnd: (offset: number) => void) => ScrollViewProps;
