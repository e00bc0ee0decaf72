import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

/** Keeps the signs in the phone's two bars readable on the app's ground. A route may ask for another status bar. */
export function SystemBars({ isDark }: { isDark: boolean }) {
  return (
    <>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <NavigationBar style={isDark ? 'light' : 'dark'} />
    </>
  );
}
