import { topProductsSchema } from '../../catalog-data/last-viewed/last-viewed.schema';
import { normalizeData } from '../../catalog-data/normalize-data';
import { API_URL_TOP_SERVICE_PRODUCTS } from '../../catalog-data/products/product.constants';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { SearchStore } from './search.provider';

export default async function getTopProductsForPopularQueries(this: SearchStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getTopProductsForPopularQueries);
  try {
    const { data } = await api(API_URL_TOP_SERVICE_PRODUCTS, {}, topProductsSchema);
    const [topProductsForPopularQueries, topProductsForPopularQueriesList] = normalizeData(data);
    return publishIfLatest({ topProductsForPopularQueries, topProductsForPopularQueriesList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SearchProvider [getTopProductsForPopularQueries.method]'),
      (i18n) => ({ defaultMessage: i18n._('bRns9V') }), // Не вдалося отримати хіти продажів
    );
  }
}
