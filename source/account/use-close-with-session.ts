import { useEffect } from 'react';
import { useCloseScreen } from '../components/frame/use-close-screen';
import { useAppOperations } from '../core/stores/app.provider';

/** Closes a screen that is of no use to a guest when the session ends over it. On the one below he can sign in. */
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
