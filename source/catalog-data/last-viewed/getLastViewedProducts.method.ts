import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { getProductsByIds } from '../products/products-by-ids';
import type { LastViewedProductsStore } from './last-viewed.provider';
import { withLastViewedIds } from './last-viewed.storage';

export default async function getLastViewedProducts(this: LastViewedProductsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getLastViewedProducts);
  try {
    const ids = await withLastViewedIds((stored) => [...new Set(stored)]);
    const products = await getProductsByIds(api, ids);
    return publishIfLatest({ lastViewedProducts: products, lastViewedProductsList: ids.filter((id) => products[id]) });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('FavoriteLastViewedProvider [getLastViewedProducts.method]'),
      (i18n) => ({
        defaultMessage: i18n._('6sy3o+'), // Не вдалося отримати останні переглянуті товари
      }),
    );
  }
}
