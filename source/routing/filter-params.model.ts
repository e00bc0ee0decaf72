import type { CatalogueGender } from '../core/user/user.constants';

/** Stand in routes and links where nothing is chosen. */
export const GENDERS_ALL = 'genders-all';
export const SECTIONS_ALL = 'sections-all';

/**
 * The kinds of value that a customer chooses, and how the app knows them: by a record's id, by its key, or as they
 * stand. A new kind is a row here; then the compiler names each place that needs more than that.
 */
const CHOSEN_AS = {
  brands: 'id',
  seasons: 'id',
  promotions: 'id',
  materials: 'id',
  tags: 'key',
  collections: 'id',
  colors: 'value',
  sizes: 'value',
  genders: 'value',
  sections: 'id',
} as const;
export type ListKind = keyof typeof CHOSEN_AS;
type KindsBy<How> = { [Kind in ListKind]: (typeof CHOSEN_AS)[Kind] extends How ? Kind : never }[ListKind];
/** Those whose records have ids. */
export type RecordKind = KindsBy<'id'>;
/** Those whose records have slugs, which stand in routes and links. */
export type SlugKind = KindsBy<'id' | 'key'>;

export const listKinds = Object.keys(CHOSEN_AS) as ListKind[];
export const recordKinds = listKinds.filter((kind): kind is RecordKind => CHOSEN_AS[kind] === 'id');

/** For a list with an order of its own: one that lacks a member of the union is a type error. */
export const listAll =
  <Member extends string>() =>
  <const List extends readonly Member[]>(
    list: [Member] extends [List[number]] ? List : { lacks: Exclude<Member, List[number]> },
  ) =>
    list as List;

/** In the order in which a link names them. */
export const mainFilterParams = listAll<Exclude<ListKind, 'sections' | 'genders' | 'sizes'> | 'natureSeasons'>()([
  'brands',
  'collections',
  'promotions',
  'tags',
  'materials',
  'seasons',
  'natureSeasons',
  'colors',
]);

/** The keys that a change of filters may set on the route of a list. */
export const allFilterParams: ReadonlySet<string> = new Set([
  ...listKinds,
  'natureSeasons',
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
export type FilterParams = { [Kind in Exclude<ListKind, 'genders' | 'sections' | 'sizes'>]?: string[] } & {
  /** The marker for all stands alone or as the only entry; an empty list chooses nothing either. */
  genders?: typeof GENDERS_ALL | CatalogueGender[];
  sections?: typeof SECTIONS_ALL | string[];
  outlet?: boolean;
  newArrivals?: boolean;
  /** As shown, not the European sizes that they cover. */
  sizes?: string[];
  natureSeasons?: string[];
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
const FILTER_KINDS = listAll<ListKind | 'outlet' | 'newArrivals' | 'price_from' | 'price_to'>()([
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
]);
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
