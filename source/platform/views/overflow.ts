import type { ViewStyle } from 'react-native';

/** Cuts off content outside the view, and never scrolls to show it. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
