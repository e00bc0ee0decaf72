import type { Edge } from 'react-native-safe-area-context';

/** The sides on which a screen keeps clear of notch and navigation bar. */
export const SCREEN_EDGES = {
  top: ['top'],
  bottom: ['bottom'],
  right: ['right'],
  left: ['left'],
  vertical: ['top', 'bottom'],
  horizontal: ['left', 'right'],
} satisfies Record<string, Edge[]>;
