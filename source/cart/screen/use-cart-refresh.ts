import { useCallback } from 'react';
import { useUserContext } from '../../account-data/user.provider';
import { isRefusal, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useAppOperations } from '../../core/stores/app.provider';
import { useRequiredContext } from '../../core/stores/store';
import { useToaster } from '../../core/toaster/toaster.provider';
import { cartContext } from '../store/cart.provider';

/** A pull: brings the account's cart. `askAnew` runs if that changes no line, for else the screen asks by itself. */
export function useCartRefresh(askAnew: () => void) {
  const store = useRequiredContext(cartContext);
  const { getTechStore } = useAppOperations();
  const getUser = useUserContext((account) => account.getUser);
  const bug = useToaster((toaster) => toaster.bug);
  const fatal = useToaster((toaster) => toaster.fatal);

  return useCallback(async () => {
    const { getCart, pullUserCart } = store.getState();
    const userId = getTechStore('session')?.id;
    try {
      await getCart();
      const before = store.getState().cart;
      if (typeof userId === 'number') await pullUserCart(() => getUser(userId));
      if (store.getState().cart === before) askAnew();
    } catch (thrown) {
      const error = unknownToError(thrown).setScope('handleGetCart [cart.screen]');
      // Nothing else is worth the customer's open screens.
      if (!isRefusal(error)) return bug(error);
      logger.error(error);
      fatal(error);
    }
  }, [store, getTechStore, getUser, askAnew, bug, fatal]);
}
