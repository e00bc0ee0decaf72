import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import type { ProductStore } from '../product.provider';
import { productsSchema } from '../product.schema';

export default async function getSimilarRecomendedProducts(this: ProductStore, value: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSimilarRecomendedProducts);
  try {
    const { data } = await api(['/search-service/similars/', {}, { value }], {}, productsSchema);
    const [similarRecommendedProducts, similarRecommendedProductsList] = normalizeData(data);
    return publishIfLatest({ similarRecommendedProducts, similarRecommendedProductsList });
  } catch (error) {
    publishIfLatest({ similarRecommendedProducts: null, similarRecommendedProductsList: [] });
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getSimilarRecomendedProducts.method]'),
      (i18n) => ({
        defaultMessage: i18n._('i4MVlh'), // Не вдалося отримати рекомендовані товари, зверніться у підтримку
      }),
    );
  }
}
