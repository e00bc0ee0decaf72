import type { ScrollViewProps } from 'react-native';

/** The scroll views inside the rows of a long list. */
export type NestedScroll = {
  /** Each of them takes these. */
  props: ScrollViewProps;
  /** While their list rushes nobody can swipe them, and they need not be ready for it. */
  setParked: (isParked: boolean) => void;
};
