import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import { API_URL_PRODUCTS_SERVICE_OTHER_COLORS } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productsSchema } from '../product.schema';

export default async function getOtherColorsProductsById(this: ProductStore, productId: number, isKept = true) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = isKept ? trackLatestCall(this, getOtherColorsProductsById) : null;
  try {
    const { data } = await api([API_URL_PRODUCTS_SERVICE_OTHER_COLORS, { productId }], {}, productsSchema);
    const [productsOtherColors, ids] = normalizeData(data);
    const loaded = { productsOtherColors, productsOtherColorsList: ids.sort((first, second) => first - second) };
    return publishIfLatest?.(loaded) ?? loaded;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getOtherColorsProductsById.method]'),
      (i18n) => ({
        defaultMessage: i18n._('o2ClBs'), // Не вдалося отримати товари інших кольорів
      }),
    );
  }
}
