export const API_URL_SEARCH_SERVICE_AUTOCOMPLITE = '/search-service/autocomplete/';
export const API_URL_SEARCH_SERVICE_SECTIONS = '/search-service/sections/';
export const API_URL_SEARCH_SERVICE_BRANDS = '/search-service/brands/';
export const API_URL_POPULAR_SEARCH_QUERIES = '/popular-search-queries-service/';

export const SEARCH_PRODUCTS_PER_PAGE = 30;
/** The shortest text that is searched for. */
export const MIN_SEARCH_QUERY = 3;
export const MAX_NUM_POPULAR_QUERIES = 10;

/** Tell the site's statistics whether a popular query was set by the chain or made from a best seller. */
export const MANUAL_SUGGESTION = 'manual_suggestion';
export const AUTO_SUGGESTION = 'auto_suggestion';
