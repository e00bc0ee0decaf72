import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import type { ProductStore } from '../product.provider';
import { productsSchema } from '../product.schema';

export default async function getCollectionProduct(this: ProductStore, unique: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getCollectionProduct);
  try {
    const { data } = await api(['/products-service/:unique/collection/', { unique }], {}, productsSchema);
    const [productCollection, productCollectionList] = normalizeData(data);
    return publishIfLatest({ productCollection, productCollectionList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getCollectionProduct.method]'),
      (i18n) => ({
        404: i18n._('v5011H'), // Некоректне унікальне ім'я товару
        defaultMessage: i18n._('dDL6b4'), // Не вдалось отримати інші товари з цієї колекції
      }),
    );
  }
}
