import type { Session } from '../../core/session/session.schema';
import { getFavoritesErrorMessages } from './favorites-error-messages';
import { API_URL_WISHES, toFavorites } from './favorites.model';
import type { FavoritesStore } from './favorites.provider';
import { getFavoriteProductsSchema } from './favorite-products.schema';

export default async function getFavoriteProducts(this: FavoritesStore, session: Session | null) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { data } = await api(API_URL_WISHES, { session }, getFavoriteProductsSchema);
    return toFavorites(data.favoriteProducts);
  } catch (error) {
    return handleErrorWithMessages(error, (i18n) => ({
      ...getFavoritesErrorMessages(i18n),
      defaultMessage: i18n._('fPk7qP'), // Виникла помилка при отриманні обраних, зверніться у підтримку
    }));
  }
}
