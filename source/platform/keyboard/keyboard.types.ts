export type Keyboard = {
  /** How much of the window the keyboard covers, from its lower edge. */
  useCoveredHeight(): number;
  /** Scrolls to the focused field, after the room around it has shrunk. */
  revealFocusedField(): void;
};
