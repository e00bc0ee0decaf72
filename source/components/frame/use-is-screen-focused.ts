import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether no other screen covers this one. Always true for components outside the screens. */
export function useIsScreenFocused() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => ends.forEach((end) => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
