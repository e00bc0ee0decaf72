import { createStoredList } from '../../core/storage/stored-list';
import { localFavoriteSchema, type Wish } from './favorites.schema';

export const LOCAL_FAVORITE_PRODUCTS = 'wishes';

/** A guest's favourites, and those of a customer that have not reached his account yet. */
export const withGuestWishes = createStoredList(LOCAL_FAVORITE_PRODUCTS, localFavoriteSchema);

/** Takes out of a list that is still to be merged what the customer has removed from his account. */
export const dropUnsentWishes = (removed: Wish[]) =>
  withGuestWishes(async (stored, write) => {
    // Not `removeWish`: it leaves a wish for the whole product, which would end the account's other sizes.
    const left = stored.filter(
      (wish) => !removed.some(({ id, size }) => id === wish.id && (!size || size === wish.size)),
    );
    if (left.length < stored.length) await write(left);
  });
