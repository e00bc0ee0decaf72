import type { PropsWithChildren } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';

/**
 * Lets the app make room for the keyboard, even though the app is drawn behind the status bar and the navigation bar.
 */
export const KeyboardRoot = ({ children }: PropsWithChildren) => <KeyboardProvider>{children}</KeyboardProvider>;
