import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { getFilterErrorMessages } from '../../filter/filter-error-messages';
import { normalizeData } from '../../normalize-data';
import { API_URL_FILTER_SERVICE, PRODUCTS_AMOUNT_MIN_VALUE, PRODUCTS_QUERY_DEFAULT_OFFSET } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productsHitSchema } from '../product.schema';

export default async function getProductsHitBrand(
  this: ProductStore,
  brand: string,
  gender: string,
  limit = PRODUCTS_AMOUNT_MIN_VALUE,
) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductsHitBrand);
  try {
    const query = {
      genders: gender === 'all' ? undefined : [gender],
      brands: [brand],
      orderBy: 'popular',
      offset: PRODUCTS_QUERY_DEFAULT_OFFSET,
      limit,
    };
    const { data } = await api([API_URL_FILTER_SERVICE, {}, query], {}, productsHitSchema);
    const [productsHitBrand, productsHitBrandList] = normalizeData(data.products);
    return publishIfLatest({ productsHitBrand, productsHitBrandList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsHitBrand.method]'),
      getFilterErrorMessages,
    );
  }
}
