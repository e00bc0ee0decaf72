import { createStoredList } from '../../core/storage/stored-list';
import { addWish, fromWishes, toWishes, type Liked } from './favorites.model';
import { localFavoriteSchema, type Wish } from './favorites.schema';

export const LOCAL_FAVORITE_PRODUCTS = 'wishes';

/** The list on the phone: a guest's favourites, and those that have not been merged into a customer's account yet. */
export const withGuestWishes = createStoredList(LOCAL_FAVORITE_PRODUCTS, localFavoriteSchema);

/**
 * Adds wishes to the guest's list. Returns the new list and the function `takeBack`, which undoes the change: it
 * restores the earlier state of the products in these wishes, and leaves all other products alone.
 */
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

/** Removes from the phone's list what the customer has removed from the account, so that no merge brings it back. */
export const dropUnsentWishes = (removed: Wish[]) =>
  // Don't use `removeWish` here: when it removes a product's last size, it adds a wish for the whole product. In a
  // merge, that wish would replace the sizes that the account has for the product.
  dropWishes((wish) => removed.some(({ id, size }) => id === wish.id && (!size || size === wish.size)));

/** Removes the wishes that an account has accepted, and keeps those that were added while they were being sent. */
export const dropSentWishes = (sent: Wish[]) =>
  dropWishes((wish) => sent.some(({ id, size }) => id === wish.id && size === wish.size));
