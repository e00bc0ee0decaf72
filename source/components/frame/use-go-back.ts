import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native';
import { use, useCallback } from 'react';

/** Goes back one screen, or does nothing where there is none. What lies outside the screens goes back by the root. */
export function useGoBack() {
  const root = use(NavigationContainerRefContext);
  const navigation = use(NavigationContext) ?? root;
  return useCallback(() => {
    if (navigation?.canGoBack()) navigation.goBack();
  }, [navigation]);
}
