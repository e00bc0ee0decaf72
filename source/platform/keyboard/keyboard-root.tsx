import type { PropsWithChildren } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';

/** Lets the app, which is drawn behind the status bar and the navigation bar, adapt to the keyboard. */
export const KeyboardRoot = ({ children }: PropsWithChildren) => <KeyboardProvider>{children}</KeyboardProvider>;
