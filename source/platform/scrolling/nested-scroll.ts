import type { NestedScroll } from './nested-scroll.types';

// `setParked` does nothing here. In a browser, scroll views slow down each frame even while nobody swipes them. On the
// phone, a scroll view at rest takes no more time than a plain view.
export const nestedScroll: NestedScroll = { props: { nestedScrollEnabled: true }, setParked() {} };
