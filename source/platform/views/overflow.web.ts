import type { ViewStyle } from 'react-native';

// With "hidden" a browser scrolls the view to a field that gets the focus while it is still outside.
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
