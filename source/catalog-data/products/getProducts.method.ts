import { unknownToError } from '../../core/errors/errors';
import type { Query } from '../../core/requests/endpoint';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { API_URL_PRODUCTS_SERVICE } from './product.constants';
import type { ProductStore } from './product.provider';
import { getProductsByIdsResponseSchema } from './product.schema';

export default async function getProducts(this: ProductStore, query: Query) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProducts);
  try {
    const { data } = await api([API_URL_PRODUCTS_SERVICE, {}, query], {}, getProductsByIdsResponseSchema);
    const productsList = Object.keys(data.products)
      .map(Number)
      .sort((first, second) => first - second);
    return publishIfLatest({ productsData: data.products, productsList, paramsGetProducts: query });
  } catch (error) {
    publishIfLatest({ productsData: {}, productsList: [], paramsGetProducts: null });
    return handleErrorWithMessages(unknownToError(error).setScope('ProductProvider [getProducts.method]'), (i18n) => ({
      defaultMessage: i18n._('6/OkFs'), // Не вдалося отримати товари, зверніться у підтримку
    }));
  }
}
