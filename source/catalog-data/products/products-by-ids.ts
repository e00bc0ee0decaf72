import type { Api } from '../../core/requests/api';
import { API_URL_PRODUCTS_SERVICE } from './product.constants';
import { getProductsByIdsResponseSchema } from './product.schema';

/** By id; those that the server does not know are missing. Asks nothing for an empty list. */
export async function getProductsByIds(api: Api, ids: number[], city?: string) {
  if (ids.length === 0) return {};
  const { data } = await api([API_URL_PRODUCTS_SERVICE, {}, { ids, city }], {}, getProductsByIdsResponseSchema);
  return data.products;
}
