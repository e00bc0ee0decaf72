import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import { API_URL_TOP_SERVICE_PRODUCTS } from '../products/product.constants';
import { getTopProductsStringParams, type RouteValue } from './last-viewed.model';
import type { LastViewedProductsStore } from './last-viewed.provider';
import { topProductsSchema } from './last-viewed.schema';

export default async function getTopProducts(
  this: LastViewedProductsStore,
  section?: RouteValue,
  gender?: RouteValue,
  signal?: AbortSignal,
) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getTopProducts);
  try {
    // Only this server call expects lists separated by commas, so the query string is built here.
    const query = getTopProductsStringParams(section, gender);
    const { data } = await api(API_URL_TOP_SERVICE_PRODUCTS + (query && `?${query}`), { signal }, topProductsSchema);
    const [topProducts, topProductsList] = normalizeData(data);
    return publishIfLatest({ topProducts, topProductsList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('FavoriteLastViewedProvider [getTopProducts.method]'),
      () => ({}),
    );
  }
}
