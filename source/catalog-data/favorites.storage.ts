import { localFavoriteSchema } from './favorites.schema';
import { createStoredList } from './stored-list';

export const LOCAL_FAVORITE_PRODUCTS = 'wishes';

/** A guest's favourites, and those of a customer that have not reached his account yet. */
export const withGuestWishes = createStoredList(LOCAL_FAVORITE_PRODUCTS, localFavoriteSchema);

export const clearLocalStorageFavorites = () => withGuestWishes((_wishes, write) => write([]));
