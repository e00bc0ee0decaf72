import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import type { ProductStore } from './product.provider';
import { productPropertiesRecSchema } from './product.schema';

export default async function getProductProperties(this: ProductStore, productId: number) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductProperties);
  try {
    const { data } = await api(['/products/:productId/properties/', { productId }], {}, productPropertiesRecSchema);
    // Properties that are plain strings have no ids.
    const [productProperties, productPropertiesList] = Array.isArray(data)
      ? [data, []]
      : normalizeData(Object.values(data));
    return publishIfLatest({ productProperties, productPropertiesList, productPropertiesId: productId });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductProperties.method]'),
      (i18n) => ({
        defaultMessage: i18n._('dSmVYP'), // Не вдалося отримати властивості продукту
      }),
    );
  }
}
