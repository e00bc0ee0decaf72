import type { CatalogueGender } from '../core/user/user.constants';

/** Stand in routes and links where nothing is chosen. */
export const GENDERS_ALL = 'genders-all';
export const SECTIONS_ALL = 'sections-all';

/** In the order in which a link names them. */
export const mainFilterParams = [
  'brands',
  'collections',
  'promotions',
  'tags',
  'materials',
  'seasons',
  'natureSeasons',
  'colors',
] as const;

/** The keys that a change of filters may set on the route of a list. */
export const allFilterParams: ReadonlySet<string> = new Set([
  'sections',
  'genders',
  ...mainFilterParams,
  'sizes',
  'price_to',
  'price_from',
  'order',
  'outlet',
  'newArrivals',
]);

/**
 * What a customer has chosen of the catalogue, as every list of goods carries it in its route: slugs, never ids.
 * A link may bring further keys, which travel along to the server.
 */
export type FilterParams = {
  /** The marker for all stands alone or as the only entry; an empty list chooses nothing either. */
  genders?: typeof GENDERS_ALL | CatalogueGender[];
  sections?: typeof SECTIONS_ALL | string[];
  outlet?: boolean;
  newArrivals?: boolean;
  colors?: string[];
  /** As shown, not the European sizes that they cover. */
  sizes?: string[];
  brands?: string[];
  seasons?: string[];
  natureSeasons?: string[];
  collections?: string[];
  promotions?: string[];
  tags?: string[];
  materials?: string[];
  types?: string[];
  /** A text where a link brought it. */
  price_from?: number | string | null;
  price_to?: number | string | null;
  order?: string;
  /** The text searched for. */
  sq?: string;
  city?: string;
  page?: string;
  language?: string;
};

/** All goods. */
export const DEFAULT_FILTER_PARAMS = { genders: GENDERS_ALL, sections: SECTIONS_ALL } satisfies FilterParams;
/** Where the filter screen begins. */
export const DEFAULT_FILTER_LEVEL_VALUES = { genders: [GENDERS_ALL], is404: false };
/** How many values a filter shows before it is opened up. */
export const SELECT_SHORT_LIST_LENGTH = 5;

// In the order in which they are listed.
const FILTER_KINDS = [
  'outlet',
  'newArrivals',
  'colors',
  'genders',
  'sections',
  'sizes',
  'brands',
  'seasons',
  'collections',
  'promotions',
  'tags',
  'materials',
  'price_from',
  'price_to',
] as const;
type FilterKind = (typeof FILTER_KINDS)[number];

/** How many values are chosen: a flag and a price bound count as one. */
function countValues(value: FilterParams[FilterKind]) {
  if (Array.isArray(value)) return value[0] === GENDERS_ALL || value[0] === SECTIONS_ALL ? 0 : value.length;
  return value === true || typeof value === 'number' ? 1 : 0;
}

const isBoundOfLink = (bound: FilterParams['price_from']) =>
  typeof bound === 'string' && bound.trim() !== '' && Number.isFinite(Number(bound));

export const calculateNumberOfSelectedFilters = (params?: FilterParams | null) =>
  FILTER_KINDS.reduce((sum, kind) => sum + countValues(params?.[kind]), 0) +
  [params?.price_from, params?.price_to].filter(isBoundOfLink).length;

/** The kinds for which something is chosen, with their values, and how many kinds these are. */
export function extractSelectedFilters(params?: FilterParams | null) {
  const kinds = FILTER_KINDS.filter((kind) => countValues(params?.[kind]) > 0);
  const activeFilters: Pick<FilterParams, FilterKind> = Object.fromEntries(kinds.map((kind) => [kind, params?.[kind]]));
  return { count: kinds.length, activeFilters };
}

/** The adult for whom the customer is looking, if he has said so. */
export function transformGenderSelectedByUser(params?: FilterParams | null) {
  const gender = Array.isArray(params?.genders) ? params.genders[0] : undefined;
  return gender === 'male' || gender === 'female' ? gender : null;
}
