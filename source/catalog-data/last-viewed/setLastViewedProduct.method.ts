import { unknownToError } from '../../core/errors/errors';
import { addLastViewed } from './last-viewed.model';
import type { LastViewedProductsStore } from './last-viewed.provider';
import { withLastViewedIds } from './last-viewed.storage';

export default async function setLastViewedProduct(this: LastViewedProductsStore, productId?: number | null) {
  if (!productId) return undefined;
  try {
    return await withLastViewedIds(async (stored, write) => {
      const ids = addLastViewed(stored, productId);
      await write(ids);
      return ids;
    });
  } catch (error) {
    return this.context.handleErrorWithMessages(
      unknownToError(error).setScope('FavoriteLastViewedProvider [setLastViewedProduct.method]'),
      (i18n) => ({
        defaultMessage: i18n._('btRsn9'), // Неможливо додати товар до останніх переглянутих
      }),
    );
  }
}
