import { userContext, useUserContext } from '../../account-data/user.provider';
import { logger } from '../../core/errors/logger';
import { useAppOperations } from '../../core/stores/app.provider';
import { useProvided } from '../../core/stores/store';
import { useLoad } from '../../core/stores/use-load';

/**
 * Asks once more at each visit for a customer's record that has failed to come: with it come his card and his cart. Gives
 * that load for as long as the record is missing.
 */
export function useMissingCustomer(isFocused: boolean) {
  const account = useProvided(userContext);
  const { getTechStore } = useAppOperations();
  const isMissing = useUserContext(({ user, isUserLoadFailed }) => !user && isUserLoadFailed);

  const load = useLoad(
    async () => {
      const { user, isUserLoadFailed, getUser } = account.getState();
      if (isFocused && !user && isUserLoadFailed) await getUser(getTechStore('session')?.id);
    },
    [isFocused, account, getTechStore],
    // The start has told the customer of it.
    logger.warn,
  );
  return isMissing ? load : null;
}
