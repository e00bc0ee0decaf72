import { expect, it } from 'vitest';
import type { City } from '../../catalog-data/cities/city.schema';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { filterShopsByCity, sortCitiesAlphabetically } from './city-shops.model';

const shop = (id: number, cityId: number, tmpClosed = 0) => ({ id, cityId, tmpClosed }) as Shop;

it('finds the open shops of a city, sorted by id', () => {
  const shops = { a: shop(9, 7), b: shop(4, 7), c: shop(2, 7, 1), d: shop(21, 5), e: shop(1, 0) };
  expect(filterShopsByCity(shops, 7)).toEqual([shop(4, 7), shop(9, 7)]);
  expect(filterShopsByCity(shops, 0)).toEqual([]);
  expect(filterShopsByCity(null, 7)).toEqual([]);
});

it('sorts cities by the Ukrainian alphabet without changing the list in the store', () => {
  const names = ['Київ', 'Івано-Франківськ', 'київ', 'Запоріжжя', 'Житомир'];
  const cities = Object.fromEntries(names.map((name, key) => [key, { name } as City]));
  const keys = Object.freeze(Object.keys(cities)) as string[];

  expect(sortCitiesAlphabetically(cities, keys).map((key) => cities[key]!.name)).toEqual([
    'Житомир',
    'Запоріжжя',
    'Івано-Франківськ',
    'Київ',
    'київ',
  ]);
});
