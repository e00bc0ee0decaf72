import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { compareTexts } from '../normalize-data';
import { API_URL_PRODUCTS_SERVICE_COLORS } from './product.constants';
import type { ProductStore } from './product.provider';
import { productsColorsResponseSchema } from './product-dictionaries.schema';

export default async function getProductsColors(this: ProductStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductsColors, true);
  try {
    const { data } = await api(API_URL_PRODUCTS_SERVICE_COLORS, {}, productsColorsResponseSchema);
    const productsColorsList = Object.keys(data.colors).sort(compareTexts);
    return publishIfLatest({ productsColors: data.colors, productsColorsList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsColors.method]'),
      (i18n) => ({
        defaultMessage: i18n._('amdEOz'), // Не вдалося отримати можливі кольори товарів, зверніться у підтримку
      }),
    );
  }
}
