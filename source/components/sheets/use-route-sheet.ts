import { useEffect, useState } from 'react';
import { useCloseScreen } from '../frame/use-close-screen';
import { useSheet } from './use-sheet';

const OPENING_DELAY = 80;

/**
 * The state of a sheet that is a whole route. The sheet opens by itself, and the route is removed when the sheet has
 * closed. If `onClosed` is passed, it is called instead, and has to remove the route itself.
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
