import { match } from 'path-to-regexp';
import { DEFAULT_CITY } from '../../core/cities.constants';
import { mainFilterParams, type FilterParams } from '../filter-params.model';
import { decodeSafely, parseSearchQuery } from './link-path';

/** In the order in which they are tried. */
export const PATH_TEMPLATES = [
  '/catalog/:sections/:genders/*',
  '/:language/catalog/:sections/:genders/*',
  '/:language/:city/catalog/:sections/:genders/*',
  '/search/:sections/:genders/*',
  '/:language/search/:sections/:genders/*',
  '/:language/:city/search/:sections/:genders/*',
  '/search/*',
  '/:language/search/*',
  '/:language/:city/search/*',
];

/** The kinds of filter that a path may carry, as in "brands-murvento,klyvar". */
export const filterKeys = [...mainFilterParams, 'page'];

const LIST_KEYS = [...mainFilterParams, 'sizes', 'types', 'sections', 'genders'];
const TEXT_KEYS = ['sq', 'headerTitle', 'order', 'page', 'city', 'price_from', 'price_to'];
const FLAG_KEYS = ['outlet', 'newArrivals'];
// The query parameters of a link are sent to the server, except for these, which only the app may set. Brackets around
// or after the name make no difference.
const RESERVED_KEY = /^\W*(language|version|token|limit|offset)($|[[\]])/;

/** The parts of a path that a template has matched. "*" is the rest of the path. */
type Captures = Partial<Record<string, string>>;

export function compileTemplate(pattern: string) {
  const matchPath = match<Record<string, string | string[]>>(pattern.replace(/\/\*$/, '{/*tail}'), {
    decode: decodeSafely,
  });
  return (pathname: string) => {
    const found = matchPath(pathname);
    if (!found) return null;
    const { tail = [], ...named } = found.params;
    return { pattern, params: { ...named, '*': [tail].flat().join('/') } as Captures };
  };
}

const templates = PATH_TEMPLATES.map(compileTemplate);

export const composeMatchDataByPathname = (pathname: string | null) =>
  (pathname && templates.map((matchPath) => matchPath(pathname)).find(Boolean)) || null;

function readTail(tail: string) {
  const filters: Record<string, unknown> = {};
  for (const piece of tail.split('/')) {
    const [, kind = '', text = ''] = /^([^-]+)-(.*)$/s.exec(piece) ?? [];
    if (filterKeys.includes(kind)) filters[kind] = kind === 'page' ? text.split(',')[0] : text.split(',');
  }
  return { ...filters, ...(tail.includes('outlet') && { outlet: true }) };
}

/** Reads a link's query. Converts each value to the type that screens expect: a list, a string or a flag. */
function readQuery(search?: string | null) {
  const fields = Object.entries(parseSearchQuery({ search })).flatMap(([key, value]): [string, unknown][] => {
    if (RESERVED_KEY.test(key)) return [];
    const texts = [value].flat().filter((each) => typeof each === 'string');
    if (FLAG_KEYS.includes(key)) return [[key, texts.some((text) => !['', '0', 'false'].includes(text))]];
    const isList = LIST_KEYS.includes(key) || (Array.isArray(value) && !TEXT_KEYS.includes(key));
    return texts.length > 0 ? [[key, isList ? texts : texts[0]]] : [];
  });
  return Object.fromEntries(fields);
}

type PathFields = Omit<FilterParams, 'sections' | 'genders'> & {
  sections?: string | string[];
  genders?: string | string[];
  '*'?: string;
};

/** Combines the filters from a path or a route with those from a query. The query takes precedence. */
export function getParsedRouteParams(params: PathFields, search?: string | null, givenCity?: string | null) {
  const { city, sections, genders, '*': tail = '', ...others } = params;
  const toList = (value: string | string[]) => (typeof value === 'string' ? value.split(',') : value);
  return {
    ...others,
    ...(tail && { '*': tail }),
    city: givenCity || city || DEFAULT_CITY,
    ...readTail(tail),
    ...(sections && { sections: toList(sections) }),
    ...(genders && { genders: toList(genders) }),
    ...readQuery(search),
  } as FilterParams & { '*'?: string };
}

export function composeFilterParams<Defaults extends FilterParams>(
  pathname: string | null,
  search: string | null | undefined,
  defaults: Defaults,
) {
  const found = composeMatchDataByPathname(pathname);
  const fields = found ? getParsedRouteParams(found.params, search?.replace(/\/$/, '')) : {};
  delete fields['*'];
  return { filterParams: { ...defaults, ...fields } as Defaults, match: found };
}
