import type { NestedScroll } from './nested-scroll.types';

// On the phone a scroll view that stands still costs no more than a plain one.
export const nestedScroll: NestedScroll = { props: { nestedScrollEnabled: true }, setParked() {} };
