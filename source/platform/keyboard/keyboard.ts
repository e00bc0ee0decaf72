import { useKeyboardState } from 'react-native-keyboard-controller';
import type { Keyboard } from './keyboard.types';

export const keyboard: Keyboard = {
  useCoveredHeight: () => useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0)),
  // Android's scroll view does so by itself.
  revealFocusedField() {},
  keepFocusProps: {},
};
