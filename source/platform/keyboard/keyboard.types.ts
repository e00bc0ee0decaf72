import type { ViewProps } from 'react-native';

export type Keyboard = {
  /** How much of the window the keyboard covers, from its lower edge. */
  useCoveredHeight(): number;
  /** While this holds, the keyboard lies over the app, and `useCoveredHeight` gives 0. */
  useSwitchedOff(isOff: boolean): void;
  /** Scrolls to the focused field, after the room around it has shrunk. */
  revealFocusedField(): void;
  /** For a view whose buttons leave the focus in the field that has it, as all do on the phone. */
  keepFocusProps: ViewProps;
};
