import { unknownToError } from '../../../core/errors/errors';
import { startLoad } from '../../../core/stores/start-load';
import { getFilterMessages } from '../../filter/filter-messages';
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
  const keep = startLoad(this, getProductsHitBrand);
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
    return keep({ productsHitBrand, productsHitBrandList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsHitBrand.method]'),
      getFilterMessages,
    );
  }
}
