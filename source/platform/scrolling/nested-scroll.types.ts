import type { ScrollViewProps } from 'react-native';

/** For the scroll views inside the rows of a long list. */
export type NestedScroll = {
  /** Props for each of these scroll views. */
  props: ScrollViewProps;
  /**
   * Call with `true` while the list scrolls too fast for anybody to swipe in its rows: their scroll views need not be
   * scrollable then.
   */
  setParked: (isParked: boolean) => void;
};
