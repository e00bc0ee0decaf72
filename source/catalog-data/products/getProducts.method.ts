import { unknownToError } from '../../core/errors/errors';
import type { Query } from '../../core/requests/address';
import { startLoad } from '../../core/stores/start-load';
import { API_URL_PRODUCTS_SERVICE } from './product.constants';
import type { ProductStore } from './product.provider';
import { getProductsByIdsResponseSchema } from './product.schema';

export default async function getProducts(this: ProductStore, query: Query) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getProducts);
  try {
    const { data } = await api([API_URL_PRODUCTS_SERVICE, {}, query], {}, getProductsByIdsResponseSchema);
    const productsList = Object.keys(data.products)
      .map(Number)
      .sort((first, second) => first - second);
    return keep({ productsData: data.products, productsList, paramsGetProducts: query });
  } catch (error) {
    keep({ productsData: {}, productsList: [], paramsGetProducts: null });
    return handleErrorWithMessages(unknownToError(error).setScope('ProductProvider [getProducts.method]'), (i18n) => ({
      defaultMessage: i18n._('6/OkFs'), // Не вдалося отримати товари, зверніться у підтримку
    }));
  }
}
