import { DEFAULT_CITY } from '../../core/cities.constants';
import { type FilterParams, GENDERS_ALL, mainFilterParams, SECTIONS_ALL } from '../../routing/filter-params.model';

/** The parts of the current route that the new URL takes over. */
type CurrentRoute = Pick<FilterParams, 'city' | 'sq'> & { initialPage?: string | number; nocache?: unknown };
type QueryValue = string | number | boolean | string[] | null | undefined;

/** The selected filters as parts of a URL's path: "brands-murvento,klyvar/colors-red/". */
export const createBrowserUrlParams = (selection: FilterParams) =>
  mainFilterParams
    .filter((kind) => selection[kind]?.length)
    .map((kind) => `${kind}-${selection[kind]?.join(',')}/`)
    .join('');

const joinOr = (values: string | string[] | undefined, whenEmpty: string) =>
  Array.isArray(values) && values.length > 0 ? values.join(',') : whenEmpty;

export const getBrowserUrlParts = ({ city }: CurrentRoute, { sections, genders }: FilterParams) => ({
  cityUrlPart: !city || city === DEFAULT_CITY ? '' : `/${city}`,
  sectionsUrl: joinOr(sections, SECTIONS_ALL),
  gendersUrl: joinOr(Array.isArray(genders) ? genders.slice(0, 1) : genders, GENDERS_ALL),
});

const writePairs = (key: string, value: QueryValue) => {
  if (Array.isArray(value)) return value.map((each) => `${key}[]=${each}`);
  return value ? [`${key}=${value}`] : [];
};

/** The URL at which the chain's site lists the products for the selected filters. */
export function getFiltersParamsUrl(
  nextRouteParams: FilterParams,
  language: string | undefined,
  routeParams: CurrentRoute,
) {
  const { order, price_from, price_to, sizes, newArrivals, outlet, page } = nextRouteParams;
  const { sq, initialPage, nocache } = routeParams;
  const { cityUrlPart, sectionsUrl, gendersUrl } = getBrowserUrlParts(routeParams, nextRouteParams);

  const query = [
    ...Object.entries({ order, price_from, price_to, sizes, newArrivals }),
    ['sq', sq && encodeURIComponent(sq)] as const,
    ['initialPage', initialPage] as const,
  ].flatMap(([key, value]) => writePairs(key, value));
  if (typeof nocache === 'string') query.push(`nocache=${nocache}`);

  return [
    language ? `/${language}` : '',
    cityUrlPart,
    `/${sq ? 'search' : 'catalog'}/${sectionsUrl}/${gendersUrl}/`,
    outlet ? 'outlet/' : '',
    createBrowserUrlParams(nextRouteParams),
    page ? `page-${page}/` : '',
    query.length > 0 ? `?${query.join('&')}` : '',
  ].join('');
}
