import { useCallback } from 'react';
import { favoritesContext } from '../../catalog-data/favorites/favorites.provider';
import {
  lastViewedProductsContext,
  useLastViewedProductsContext,
} from '../../catalog-data/last-viewed/last-viewed.provider';
import { withLastViewedIds } from '../../catalog-data/last-viewed/last-viewed.storage';
import { useRefreshControl } from '../../components/scrolling/use-refresh-control';
import { NetworkError, rethrowWithScope, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useAppActiveState } from '../../core/lifecycle/use-app-active-state';
import { useRequiredContext } from '../../core/stores/store';
import { useLoad } from '../../core/stores/use-load';
import { toasterContext } from '../../core/toaster/toaster.provider';

/**
 * Brings favourites and recently viewed goods at the first visit, after a return to the app and by a pull.
 * `isInFront` tells whether the customer sees the screen: elsewhere no toast bothers him with its failures.
 */
export function useFavoritesLoads(isInFront: () => boolean) {
  const store = useRequiredContext(favoritesContext);
  const { getFavorites } = store.getState();
  const { getLastViewedProducts } = useRequiredContext(lastViewedProductsContext).getState();
  const toaster = useRequiredContext(toasterContext);

  /** A lost connection fails both loads, and is told once. */
  function report(error: unknown, isOnScreen: boolean) {
    const { messages, bug } = toaster.getState();
    const { message } = unknownToError(error);
    const isTold = isOnScreen || messages.some((toast) => toast.message === message);
    if (isInFront() && !isTold) bug(error);
    else logger.warn(error);
  }
  // With no favourites to show, the screen itself gives the reason.
  const isBare = () => store.getState().favoriteProductsList === null;

  const favorites = useLoad(
    () => getFavorites(),
    [getFavorites],
    (error) => report(error, isBare()),
  );
  const lastViewed = useLoad(
    () =>
      getLastViewedProducts().catch(
        rethrowWithScope('loadLastViewedProducts [favorites.screen] => getLastViewedProducts'),
      ),
    [getLastViewedProducts],
    (error) => report(error, isBare() && error instanceof NetworkError),
  );

  const { reload: reloadFavorites } = favorites;
  const { reload: reloadLastViewed } = lastViewed;
  const reload = useCallback(
    () => Promise.all([reloadFavorites(), reloadLastViewed()]),
    [reloadFavorites, reloadLastViewed],
  );
  useAppActiveState(() => void reload());
  const { refreshControl } = useRefreshControl(reload);

  const { error, isLoading } = favorites;
  return { error, isLoading, reload, refreshControl, hasPile: useHasPile(lastViewed.isLoading) };
}

/**
 * Whether a pile of recently viewed goods is there or on its way: its place is kept, or it would push all cards aside.
 * Undefined for the moment in which the phone looks whether there are any.
 */
function useHasPile(isOnItsWay: boolean) {
  const count = useLastViewedProductsContext((store) => store.lastViewedProductsList?.length);
  const phone = useLoad(() => withLastViewedIds((ids) => ids.length > 0), []);
  if (count !== undefined) return count > 0;
  return phone.isLoading ? undefined : Boolean(phone.value) && isOnItsWay;
}
