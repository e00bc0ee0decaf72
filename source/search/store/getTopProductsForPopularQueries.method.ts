import { topProductsSchema } from '../../catalog-data/last-viewed/last-viewed.schema';
import { normalizeData } from '../../catalog-data/normalize-data';
import { API_URL_TOP_SERVICE_PRODUCTS } from '../../catalog-data/products/product.constants';
import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import type { SearchStore } from './search.provider';

export default async function getTopProductsForPopularQueries(this: SearchStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getTopProductsForPopularQueries);
  try {
    const { data } = await api(API_URL_TOP_SERVICE_PRODUCTS, {}, topProductsSchema);
    const [topProductsForPopularQueries, topProductsForPopularQueriesList] = normalizeData(data);
    return keep({ topProductsForPopularQueries, topProductsForPopularQueriesList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SearchProvider [getTopProductsForPopularQueries.method]'),
      (i18n) => ({ defaultMessage: i18n._('bRns9V') }), // Не вдалося отримати хіти продажів
    );
  }
}
