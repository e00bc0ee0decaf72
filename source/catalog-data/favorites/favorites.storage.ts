import { createStoredList } from '../../core/storage/stored-list';
import { addWish, fromWishes, toWishes, type Liked } from './favorites.model';
import { localFavoriteSchema, type Wish } from './favorites.schema';

export const LOCAL_FAVORITE_PRODUCTS = 'wishes';

/** A guest's favourites, and those of a customer that have not reached his account yet. */
export const withGuestWishes = createStoredList(LOCAL_FAVORITE_PRODUCTS, localFavoriteSchema);

/** Adds to the guest's list. `takeBack` makes these products what they were, and leaves what others have added since. */
export const keepGuestWishes = (wishes: Wish[]) =>
  withGuestWishes(async (stored, write) => {
    const before = fromWishes(stored);
    const liked = wishes.reduce(addWish, before);
    await write(toWishes(liked));

    const restore = (item: Liked) =>
      wishes.some(({ id }) => id === item.id) ? before.filter(({ id }) => id === item.id) : item;
    const takeBack = () => withGuestWishes((now) => write(toWishes(fromWishes(now).flatMap(restore))));
    return { liked, takeBack };
  });

const dropWishes = (isGone: (wish: Wish) => boolean) =>
  withGuestWishes(async (stored, write) => {
    const left = stored.filter((wish) => !isGone(wish));
    if (left.length < stored.length) await write(left);
  });

/** Takes out of a list that is still to be merged what the customer has removed from his account. */
export const dropUnsentWishes = (removed: Wish[]) =>
  // Not `removeWish`: it leaves a wish for the whole product, which would end the account's other sizes.
  dropWishes((wish) => removed.some(({ id, size }) => id === wish.id && (!size || size === wish.size)));

/** Takes out of the list what has reached an account, and leaves what was added while that was on its way. */
export const dropSentWishes = (sent: Wish[]) =>
  dropWishes((wish) => sent.some(({ id, size }) => id === wish.id && size === wish.size));
