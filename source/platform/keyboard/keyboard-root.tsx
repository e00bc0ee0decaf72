import type { PropsWithChildren } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';

/** Lets the app follow the keyboard while it is drawn behind the status bar and the navigation bar. */
export const KeyboardRoot = ({ children }: PropsWithChildren) => <KeyboardProvider>{children}</KeyboardProvider>;
