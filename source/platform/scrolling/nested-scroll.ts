import type { NestedScroll } from './nested-scroll.types';

// `setParked` has nothing to do here: on the phone, a scroll view at rest costs no more than a plain view.
export const nestedScroll: NestedScroll = { props: { nestedScrollEnabled: true }, setParked() {} };
