import type { ViewStyle } from 'react-native';

/** Cuts off what lies outside a view, and never moves to show it. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
