import { useLastingHandler } from '../../components/use-lasting-handler';
import { useAppOperations } from '../../core/stores/app.provider';
import { useSignIn } from '../session/use-sign-in';

/** The end of every way in: signs the customer in, and tells the screen. */
export function useFinishSignIn(callBack?: (isSignedIn: true) => void) {
  const { getTechStore } = useAppOperations();
  const signIn = useSignIn();

  return useLastingHandler(async (...accepted: Parameters<typeof signIn>) => {
    // An answer can be so late that the customer has come in another way, perhaps with another account.
    if (getTechStore('session')?.token) return;
    await signIn(...accepted);
    callBack?.(true);
  });
}
