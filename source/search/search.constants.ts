export const API_URL_SEARCH_SERVICE_AUTOCOMPLITE = '/search-service/autocomplete/';
export const API_URL_SEARCH_SERVICE_SECTIONS = '/search-service/sections/';
export const API_URL_SEARCH_SERVICE_BRANDS = '/search-service/brands/';
export const API_URL_POPULAR_SEARCH_QUERIES = '/popular-search-queries-service/';

export const SEARCH_PRODUCTS_PER_PAGE = 30;
/** The minimum length of a text to search for. */
export const MIN_SEARCH_QUERY = 3;
export const MAX_NUM_POPULAR_QUERIES = 10;

/**
 * With these values, the site's statistics distinguish the popular queries that the chain has chosen from those that
 * the app composes from the gender, section and brand of a best-selling product.
 */
export const MANUAL_SUGGESTION = 'manual_suggestion';
export const AUTO_SUGGESTION = 'auto_suggestion';
