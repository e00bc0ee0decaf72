import { parse } from 'qs';
import { citiesUnique } from '../../core/cities.constants';
import { isLanguage } from '../../core/languages/locales.constants';
import { toWellFormed } from '../../core/requests/endpoint';
import { SEX_LIST } from '../../core/user/user.constants';

const cities = citiesUnique.split('|');
const isCity = (piece?: string) => cities.some((city) => city === piece);

// If a list is longer than this limit, the parser returns an object instead. The default limit is 20, and a shared cart
// may well have more lines.
const LONGEST_LIST = 250;

/**
 * Splits a link into its path and its query, which keeps its "?". A "#" or a second "?" is dropped, with everything
 * after it.
 */
export function splitLink(link: string) {
  const [pathname = '', query] = toWellFormed(link).replace(/#.*/s, '').split('?');
  return { pathname, search: query === undefined ? '' : `?${query}` };
}

export const getSegments = (pathname: string) => pathname.split('/').filter(Boolean);

export const parseSearchQuery = ({ search }: { search?: string | null }) =>
  parse(search ?? '', { ignoreQueryPrefix: true, arrayLimit: LONGEST_LIST });

/** Decodes a part of a URL. If it has an invalid "%", it stays unchanged. */
export function decodeSafely(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function clearLanguageAndCityFromLink(link: string) {
  const { pathname, search } = splitLink(link);
  const pieces = getSegments(pathname);
  if (isLanguage(pieces[0])) pieces.shift();
  if (isCity(pieces[0])) pieces.shift();
  const hasEndSlash = pieces.length > 0 && (!search || pathname.endsWith('/'));
  return `/${pieces.join('/')}${hasEndSlash ? '/' : ''}${search}`;
}

/** Adds the "+" if it is missing: in a query it is read as a space, and the site's paths leave it out. */
export function normalizePhoneWithPlus(phone?: string | null) {
  const text = decodeSafely(phone ?? '').trim();
  return text.startsWith('+') ? text : `+${text}`;
}

type PathParams = Partial<Record<'language' | 'city' | 'gender' | 'genders', string>>;
const isGenders = (value: string) => SEX_LIST.some((gender) => gender === value);

export const validatePathLanguage = ({ language }: PathParams) => !language || isLanguage(language);
export const validatePathCities = ({ city }: PathParams) => !city || isCity(city);
export const validatePathGender = ({ gender }: PathParams) =>
  !gender || (isGenders(gender) && gender !== 'genders-all');
export const validatePathGenders = ({ genders }: PathParams) => !genders || isGenders(genders);
