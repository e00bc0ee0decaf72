import { useStableCallback } from '../../components/use-stable-callback';
import type { Session } from '../../core/session/session.schema';
import { useAppOperations } from '../../core/stores/app.provider';
import { useSignIn } from '../session/use-sign-in';

/** `useSignIn` for a screen that wants to know when the customer is there. */
export function useFinishSignIn(callBack?: (isSignedIn: true) => void) {
  const { getTechStore } = useAppOperations();
  const beginSignIn = useSignIn();
  const tellScreen = useStableCallback(() => callBack?.(true));

  return useStableCallback((...given: Parameters<typeof beginSignIn>) => {
    const finish = beginSignIn(...given);
    return async (session: Session) => {
      await finish(session);
      // A very late answer can find that he has left again.
      if (getTechStore('session')?.token) tellScreen();
    };
  });
}
