import { getProductsByIds } from '../products/products-by-ids';
import { fromWishes, getTransformedFavorites } from './favorites.model';
import type { FavoritesStore } from './favorites.provider';
import { withGuestWishes } from './favorites.storage';

export default async function getLocalFavorites(this: FavoritesStore) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const liked = await withGuestWishes(fromWishes);
    const ids = liked.map(({ id }) => id);
    return getTransformedFavorites(await getProductsByIds(api, ids), liked);
  } catch (error) {
    return handleErrorWithMessages(error, (i18n) => ({
      defaultMessage: i18n._('fPk7qP'), // Виникла помилка при отриманні обраних, зверніться у підтримку
    }));
  }
}
