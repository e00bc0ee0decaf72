import { useStableCallback } from '../../components/use-stable-callback';
import type { Session } from '../../core/session/session.schema';
import { useAppOperations } from '../../core/stores/app.provider';
import { useSignIn } from '../session/use-sign-in';

/** Like `useSignIn`, but also calls `callBack` when the customer has signed in. */
export function useFinishSignIn(callBack?: (isSignedIn: true) => void) {
  const { getTechStore } = useAppOperations();
  const beginSignIn = useSignIn();
  const tellScreen = useStableCallback(() => callBack?.(true));

  return useStableCallback((...given: Parameters<typeof beginSignIn>) => {
    const finish = beginSignIn(...given);
    return async (session: Session) => {
      await finish(session);
      // If the server's answer to the sign-in request arrives very late, the customer may have signed in with another
      // request and signed out again.
      if (getTechStore('session')?.token) tellScreen();
    };
  });
}
