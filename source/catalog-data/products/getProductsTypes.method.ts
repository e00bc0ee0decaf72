import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import type { ProductStore } from './product.provider';
import { productsTypesSchema } from './product-dictionaries.schema';

export default async function getProductsTypes(this: ProductStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductsTypes, true);
  try {
    const { data } = await api('/productsTypes/', {}, productsTypesSchema);
    const [productsTypes, productsTypesList] = normalizeData(data);
    return publishIfLatest({ productsTypes, productsTypesList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsTypes.method]'),
      (i18n) => ({
        defaultMessage: i18n._('KG2JkD'), // Не вдалося отримати типи товарів, зверніться у підтримку
      }),
    );
  }
}
