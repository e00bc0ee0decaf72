import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSheet } from './use-sheet';

const OPENING_DELAY = 80;

/** The state of a sheet that is a whole route: it opens by itself, and the route goes when it has closed. */
export function useRouteSheet() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsOpen(true), OPENING_DELAY);
    return () => clearTimeout(timer);
  }, []);

  // Takes this very route away; going back would take a screen that was opened while the sheet was closing.
  return useSheet(isOpen, () =>
    navigation.dispatch((stack) => ({ ...StackActions.pop(), source: key, target: stack.key })),
  );
}
