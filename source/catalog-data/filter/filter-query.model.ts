import { stringify } from 'qs';
import { type FilterParams, GENDERS_ALL, SECTIONS_ALL } from '../../routing/filter-params.model';
import { getParsedRouteParams } from '../../routing/links/link-filters';
import { toList } from './filter-selection.model';
import type { FilterReply } from './filter.schema';

export const FILTERS_ORDER = {
  '-novelty': '-novelty',
  outlet: 'outlet',
  recommended: 'recommended',
  price: 'price',
  '-price': '-price',
  rating: 'rating',
  discount: 'discount',
} as const;

/** The filter's flags for the special lists: new arrivals and outlet. */
export const FILTERS_TYPE = { newArrivals: 'newArrivals', outlet: 'outlet' } as const;

export const SPECIAL_CATEGORY = { default: 'default', new: 'new', outlet: 'outlet' } as const;
export type SpecialCategory = keyof typeof SPECIAL_CATEGORY;

/**
 * Converts a route's filter to the query string for the catalogue service. `search` is another query string, with
 * encoded values. Its keys override those of the filter.
 */
export function stringNormalizeParams(filterParams: FilterParams, search = '') {
  const { price_from, price_to, order, ...filter } = getParsedRouteParams(filterParams, search);
  const query = {
    ...filter,
    city: undefined,
    price_min: price_from,
    price_max: price_to,
    orderBy: order,
    ...(filter.outlet && { outlet: 1 }),
    ...(filter.newArrivals && { newArrivals: 1 }),
    ...(toList(filter.genders).includes(GENDERS_ALL) && { genders: undefined }),
    ...(toList(filter.sections).includes(SECTIONS_ALL) && { sections: undefined }),
  };
  return stringify(query, { arrayFormat: 'brackets' });
}

/** Whether more products match the filter than were requested. */
export const hasMoreProducts = (reply?: Pick<FilterReply, 'productsCount' | 'productsCountLimits'> | null) =>
  !!reply && reply.productsCount / reply.productsCountLimits > 1;
