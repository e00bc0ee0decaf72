import { parse } from 'qs';
import { citiesUnique } from '../../core/cities.constants';
import { isLanguage } from '../../core/languages/locales.constants';
import { toWellFormed } from '../../core/requests/endpoint';
import { SEX_LIST } from '../../core/user/user.constants';

const cities = citiesUnique.split('|');
const isCity = (piece?: string) => cities.some((city) => city === piece);

// Beyond its limit the parser makes a record of a list, and a shared cart may well have more than its usual 20 lines.
const LONGEST_LIST = 250;

/** The query keeps its "?"; what follows a second one, or a "#", is dropped. */
export function splitLink(link: string) {
  const [pathname = '', query] = toWellFormed(link).replace(/#.*/s, '').split('?');
  return { pathname, search: query === undefined ? '' : `?${query}` };
}

export const getSegments = (pathname: string) => pathname.split('/').filter(Boolean);

export const parseSearchQuery = ({ search }: { search?: string | null }) =>
  parse(search ?? '', { ignoreQueryPrefix: true, arrayLimit: LONGEST_LIST });

/** A text with a stray "%" stays as it is. */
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

/** A query turns the plus into a blank, and the site's paths leave it out. */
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
