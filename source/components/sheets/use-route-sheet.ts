import { useEffect, useState } from 'react';
import { useCloseScreen } from '../frame/use-close-screen';
import { useSheet } from './use-sheet';

const OPENING_DELAY = 80;

/**
 * The state of a sheet that is a whole route: it opens by itself, and the route goes when it has closed. `onClosed` is
 * for a route that does more then; it takes the route away itself.
 */
export function useRouteSheet(onClosed?: () => void) {
  const closeScreen = useCloseScreen();
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsOpen(true), OPENING_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return useSheet(isOpen, onClosed ?? closeScreen);
}
