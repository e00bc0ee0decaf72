import type { NestedScroll } from './nested-scroll.types';

// On the phone, a scroll view at rest costs no more than a plain view.
export const nestedScroll: NestedScroll = { props: { nestedScrollEnabled: true }, setParked() {} };
