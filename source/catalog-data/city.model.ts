import type { I18n } from '@lingui/core';
import { DEFAULT_CITY, defaultCity } from '../core/cities.constants';
import type { City } from './city.schema';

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
