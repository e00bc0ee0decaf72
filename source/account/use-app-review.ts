import { useCallback, useContext, useRef } from 'react';
import { userContext, type UserContext } from '../account-data/user.provider';
import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { requestStoreReview } from '../platform/dialogs/store-review';

/**
 * Requests the app store's review prompt. While the screen stays open, further requests are ignored unless the
 * customer's record has changed.
 */
export function useAppReview() {
  const store = useContext(userContext);
  const askedFor = useRef<{ user?: UserContext['user'] }>(null);

  const requestReview = useCallback(() => {
    const user = store?.getState().user;
    if (askedFor.current && askedFor.current.user === user) return;
    askedFor.current = { user };
    requestStoreReview().catch((error) =>
      logger.warn(unknownToError(error).setScope('requestReview [use-app-review]')),
    );
  }, [store]);

  return { requestReview };
}
