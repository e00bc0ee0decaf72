import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData, sortByPosition } from '../../normalize-data';
import { API_URL_PRODUCTS_GROUPS } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productsGroupsSchema } from '../product.schema';

export default async function getProductsRecommendedGroups(this: ProductStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductsRecommendedGroups);
  try {
    const { data } = await api(API_URL_PRODUCTS_GROUPS, {}, productsGroupsSchema);
    const [productsRecommended] = normalizeData(data.products);
    return publishIfLatest({ productsRecommended, productsRecommendedGroups: sortByPosition(data.productsGroups) });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsRecommendedGroups.method]'),
      (i18n) => ({
        defaultMessage: i18n._('6/OkFs'), // Не вдалося отримати товари, зверніться у підтримку
      }),
    );
  }
}
