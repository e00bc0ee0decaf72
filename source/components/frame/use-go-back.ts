import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native';
import { use, useCallback } from 'react';

/** Returns a function that goes back one screen, if possible. Outside the screens, it uses the root navigation. */
export function useGoBack() {
  const root = use(NavigationContainerRefContext);
  const navigation = use(NavigationContext) ?? root;
  return useCallback(() => {
    if (navigation?.canGoBack()) navigation.goBack();
  }, [navigation]);
}
