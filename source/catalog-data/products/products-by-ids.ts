import type { Api } from '../../core/requests/api';
import { API_URL_PRODUCTS_SERVICE } from './product.constants';
import { getProductsByIdsResponseSchema, type ProductCard } from './product.schema';

type FoundProducts = {
  /** By id, without products that the server does not know. */
  products: Record<string, ProductCard>;
  /** The ids of products that the server knows, but whose data don't match the app's schema. */
  unreadable: (string | number)[];
};

/** Sends no request if `ids` is empty. */
export async function findProductsByIds(api: Api, ids: number[], city?: string): Promise<FoundProducts> {
  if (ids.length === 0) return { products: {}, unreadable: [] };
  const { data, dropped = [] } = await api(
    [API_URL_PRODUCTS_SERVICE, {}, { ids, city }],
    {},
    getProductsByIdsResponseSchema,
  );
  return { products: data.products, unreadable: dropped.map(({ key }) => key) };
}

export const getProductsByIds = async (api: Api, ids: number[]) => (await findProductsByIds(api, ids)).products;
