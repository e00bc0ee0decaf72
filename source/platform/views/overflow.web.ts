import type { ViewStyle } from 'react-native';

// With "hidden", a browser scrolls the view when a field outside its visible area gets the focus.
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
