import { expect, it } from 'vitest';
import { filterNotOnlyZelvoraBrands, filterOnlyZelvoraBrands, sortBrandsByAlphabet } from './brands/brand.model';
import { regionWithSeveralCities } from './cities/city.model';
import type { CityMapEntry } from './cities/city.schema';
import { filterWorkingShops, getShopsByCityLinkUnique, sortShopsList } from './shops/shop.model';
import type { Shop } from './shops/shop.schema';

it('separates the brands that only the chain sells from the others, and sorts both by position', () => {
  const brand = (id: number, name: string, position: number) => ({ id, name, position, onlyZelvora: id === 2 });
  const brands = { 1: brand(1, 'b', 9), 2: brand(2, 'C', 5), 3: brand(3, 'a', 1) };

  expect(filterOnlyZelvoraBrands(brands, [1, 2, 3])).toEqual([2]);
  expect(filterNotOnlyZelvoraBrands(brands, [1, 2, 3])).toEqual([3, 1]);
  expect(sortBrandsByAlphabet(brands, [1, 2, 3])).toEqual([3, 1, 2]);
});

it('filters shops by city or temporary closure, and sorts them by `sortOrder`', () => {
  const shop = (id: number, cityUnique: string, sortOrder: number, tmpClosed = 0) =>
    ({ id, cityUnique, sortOrder, tmpClosed }) as Shop;
  const shops = { 1: shop(1, 'kiev', 2), 2: shop(2, 'lvov', 3, 1), 3: shop(3, 'kiev', 1) };

  expect(getShopsByCityLinkUnique('kiev', shops)[1]).toEqual([1, 3]);
  expect(filterWorkingShops(shops, [3, 2, 1])[1]).toEqual([3, 1]);
  expect(sortShopsList(shops, [1, 2, 3])).toEqual([3, 1, 2]);
  expect(sortShopsList(shops, [1, 2, 3], 'desc')).toEqual([2, 1, 3]);
});

it.each([
  ['2', [1, 2]],
  ['5', []],
  ['9', undefined],
])('for the place %s, returns the region and its cities in use: %o', (unique, ids) => {
  const place = (id: number, parentRegion: number, inuse: boolean) =>
    ({ id, unique: String(id), parentRegion, inuse }) as CityMapEntry;
  const map = [place(1, 0, true), place(2, 1, true), place(3, 1, false), place(4, 0, false), place(5, 4, true)];
  expect(regionWithSeveralCities(unique, map)?.map(({ uniqueKey }) => uniqueKey)).toEqual(ids);
});
