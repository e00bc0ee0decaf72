import { useEffect } from 'react';
import { useCloseScreen } from '../components/frame/use-close-screen';
import { useAppOperations } from '../core/stores/app.provider';

/**
 * Closes the screen when the session ends, because a guest can't use it. The customer can sign in on the previous
 * screen.
 */
export function useCloseWithSession() {
  const { onSessionChange } = useAppOperations();
  const close = useCloseScreen();
  useEffect(
    () =>
      onSessionChange((session) => {
        if (!session) close();
      }),
    [onSessionChange, close],
  );
}
