import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import { SIMILAR_PRODUCTS_LIMIT } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productsSchema } from '../product.schema';

export default async function getSimilarProducts(this: ProductStore, productId: number) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSimilarProducts);
  try {
    const { data } = await api(
      ['/products-service/:productId/similars/', { productId }, { limit: SIMILAR_PRODUCTS_LIMIT }],
      {},
      productsSchema,
    );
    const [similarProducts, similarProductsList] = normalizeData(data);
    return publishIfLatest({ similarProducts, similarProductsList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getSimilarProducts.method]'),
      (i18n) => ({
        defaultMessage: i18n._('nxgWJY'), // Не вдалося отримати схожі товари, зверніться у підтримку
      }),
    );
  }
}
