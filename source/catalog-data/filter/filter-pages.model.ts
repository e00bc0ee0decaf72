import { parse } from 'qs';
import type { Query } from '../../core/requests/endpoint';
import { API_URL_FILTER_SERVICE } from '../products/product.constants';
import type { ProductCard } from '../products/product.schema';
import type { FilterReply } from './filter.schema';

export const PRODUCTS_PER_PAGE = 68;

type FilterAddress = readonly [path: string, parameters: Record<string, never>, query: Query];
export type ProductPages = Record<number, ProductCard[]>;
/** An answer to the catalogue query, with its products split into pages, and the request that it answers. */
export type ProductsByFilter = Omit<FilterReply, 'products'> & { pages: ProductPages; url: FilterAddress };

function readQuery(queryText: string) {
  // If a list is longer than `arrayLimit`, which is 20 by default, the parser returns an object instead of an array.
  const query = parse(queryText, { ignoreQueryPrefix: true, depth: 1, arrayLimit: 1000 }) as Query;
  // The request function adds the language itself.
  delete query.language;
  return query;
}

/**
 * Returns the request for the pages from `startPage` to `page`, or only for `page` if the store already has
 * `startPage`.
 */
export function generateFilterParams(
  isStartPageHeld: boolean,
  queryText: string,
  page: number,
  startPage: number,
  productPerPage: number,
) {
  const first = isStartPageHeld ? page : startPage;
  const pagesStructure = Array.from({ length: page - first + 1 }, (_, i) => first + i);
  const window = { offset: (first - 1) * productPerPage, limit: pagesStructure.length * productPerPage };
  const url: FilterAddress = [API_URL_FILTER_SERVICE, {}, { ...readQuery(queryText), ...window }];
  return { url, isNewSection: page === 1, pagesStructure };
}

export const splitProductsPerPage = ({
  pagesStructure,
  products,
  productPerPage,
}: {
  pagesStructure: number[];
  products: ProductCard[];
  productPerPage: number;
}): ProductPages =>
  Object.fromEntries(
    pagesStructure.map((page, i) => [page, products.slice(i * productPerPage, (i + 1) * productPerPage)]),
  );
