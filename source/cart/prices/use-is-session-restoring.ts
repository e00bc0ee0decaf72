import { useUserContext } from '../../account/user.provider';
import { useSession } from '../../core/stores/app.provider';

/** Whether a customer's record, with his club card, is still on its way. */
export function useIsSessionRestoring() {
  const session = useSession();
  const isAwaited = useUserContext(({ user, isUserLoadFailed }) => !user && !isUserLoadFailed);
  return Boolean(session?.token && session.id) && isAwaited;
}
