import type { I18n } from '@lingui/core';
import { DEFAULT_CITY, defaultCity } from '../../core/cities.constants';
import type { City, CityMapEntry } from './city.schema';

type Cities = Record<string, City>;

/** The city of a slug; Kyiv for a slug that the shop does not know. */
export function findCity(linkUnique = DEFAULT_CITY, cities: Cities, i18n: I18n): City {
  if (Object.hasOwn(cities, linkUnique)) return cities[linkUnique]!;
  const name = i18n._('xIvZsT'); // Київ
  return { id: 7, linkUnique: DEFAULT_CITY, name, unique: DEFAULT_CITY, whereCase: i18n._('MphgQ/') }; // Києві
}

/** The address directories know a city by its name alone. */
export const findCityByName = (name: string, cities: Cities, citiesList: string[]): City =>
  citiesList.flatMap((key) => cities[key] ?? []).find((city) => city.name.trim() === name) ?? defaultCity;

/** The region of a place on the map and its cities, as far as they are in use. */
export function regionWithSeveralCities(unique: string | undefined, citiesMapList: CityMapEntry[]) {
  const place = citiesMapList.find((entry) => unique && entry.unique === unique);
  if (!place) return undefined;
  const region = citiesMapList.find(({ id }) => id === place.parentRegion || id === place.id) ?? place;
  return citiesMapList
    .filter((entry) => region.inuse && entry.inuse && (entry === region || entry.parentRegion === region.id))
    .map(({ id, unique, name }, _, { length }) => ({ unique, name, count: length, uniqueKey: id }));
}

/** The site's addresses leave the default city out. */
export const getCityUrlPart = (linkUnique?: string | null) =>
  linkUnique && linkUnique !== DEFAULT_CITY ? linkUnique : '';

/** The post offices whose label holds the text; first those whose number begins with it. */
export function searchPosts<Post extends { label?: string | null }>(posts: readonly Post[], typed = '') {
  // Keyboards put a blank behind a word that they offer.
  const query = typed.trim();
  const byNumber = (post: Post) => post.label?.includes(`№${query}`);
  const byText = (post: Post) => post.label && post.label.toLowerCase().includes(query.toLowerCase());
  return [...posts.filter(byNumber), ...posts.filter((post) => !byNumber(post) && byText(post))];
}
