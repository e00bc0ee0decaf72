import { unknownToError } from '../../../core/errors/errors';
import { startLoad } from '../../../core/stores/start-load';
import { normalizeData } from '../../normalize-data';
import type { ProductStore } from '../product.provider';
import { productsSchema } from '../product.schema';

export default async function getSimilarRecomendedProducts(this: ProductStore, value: string) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getSimilarRecomendedProducts);
  try {
    const { data } = await api(['/search-service/similars/', {}, { value }], {}, productsSchema);
    const [similarRecommendedProducts, similarRecommendedProductsList] = normalizeData(data);
    return keep({ similarRecommendedProducts, similarRecommendedProductsList });
  } catch (error) {
    keep({ similarRecommendedProducts: null, similarRecommendedProductsList: [] });
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getSimilarRecomendedProducts.method]'),
      (i18n) => ({
        defaultMessage: i18n._('i4MVlh'), // Не вдалося отримати рекомендовані товари, зверніться у підтримку
      }),
    );
  }
}
