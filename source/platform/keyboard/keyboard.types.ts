import type { ViewProps } from 'react-native';

export type Keyboard = {
  /** The height that the keyboard covers, measured from the bottom of the window. */
  useCoveredHeight(): number;
  /** While `isOff` is true, a keyboard that opens covers the app, and `useCoveredHeight` returns 0. */
  useSwitchedOff(isOff: boolean): void;
  /** Scrolls the focused field back into view after the space around the field has shrunk. */
  revealFocusedField(): void;
  /** Props for a view whose buttons must not take the focus from a text field. On the phone, buttons never do. */
  keepFocusProps: ViewProps;
};
