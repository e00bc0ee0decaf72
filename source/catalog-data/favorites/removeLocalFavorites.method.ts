import { fromWishes, getFilteredFavorites, removeWish, toWishes } from './favorites.model';
import type { FavoritesStore } from './favorites.provider';
import type { Wish } from './favorites.schema';
import { withGuestWishes } from './favorites.storage';

export default async function removeLocalFavorites(this: FavoritesStore, wishes: Wish[]) {
  const { handleErrorWithMessages } = this.context;
  try {
    await withGuestWishes((stored, write) => write(toWishes(wishes.reduce(removeWish, fromWishes(stored)))));
    return getFilteredFavorites(this.getState(), wishes);
  } catch (error) {
    return handleErrorWithMessages(error, (i18n) => ({
      defaultMessage: i18n._('mMRgfy'), // Виникла помилка при видаленні товару з обраних, зверніться у підтримку
    }));
  }
}
