import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

/**
 * Keeps the icons in the status bar and the navigation bar readable on the app's background. A route can set another
 * style for the status bar.
 */
export function SystemBars({ isDark }: { isDark: boolean }) {
  return (
    <>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <NavigationBar style={isDark ? 'light' : 'dark'} />
    </>
  );
}
