import { ValidationError } from '../../core/errors/errors';
import { getProductsByIds } from '../products/products-by-ids';
import { getTransformedFavorites } from './favorites.model';
import type { FavoritesStore } from './favorites.provider';
import type { Wish } from './favorites.schema';
import { keepGuestWishes } from './favorites.storage';

export default async function addLocalFavorites(this: FavoritesStore, wishes: Wish[]) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    const { liked, takeBack } = await keepGuestWishes(wishes);
    try {
      const ids = liked.map(({ id }) => id);
      const products = await getProductsByIds(api, ids);
      if (wishes.some(({ id }) => !products[id])) throw new ValidationError('The server does not know the product');
      return getTransformedFavorites(products, liked);
    } catch (error) {
      // The guest will see an error, so the change must not stay on the phone.
      await takeBack();
      throw error;
    }
  } catch (error) {
    return handleErrorWithMessages(error, (i18n) => ({
      defaultMessage: i18n._('MsRyzp'), // Виникла помилка при додаванні товару до обраного, зверніться до підтримки
    }));
  }
}
