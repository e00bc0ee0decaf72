import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import type { FilterParams } from '../../routing/filter-params.model';
import { getListTitle, getNextList } from './next-list.model';

const order = 'recommended';

it.each<[FilterParams, string?]>([
  [{ genders: ['male'], order }, 'Чоловікам'],
  [{ genders: ['child'] }, 'Дітям'],
  [{ genders: ['genders-all'], order }],
  [{ genders: ['male', 'female'], order }],
  [{ brands: ['klyvar'], genders: ['male'], order }],
  [{ colors: [], genders: ['female'], sizes: [] }],
  [{ genders: ['genders-all'], order, outlet: true }, 'Аутлет'],
  [{ genders: [], sizes: [], order, newArrivals: true }, 'Новинки'],
  [{ genders: ['male'], order, outlet: true }],
  [{ genders: [], price_from: 0, newArrivals: true }],
  [{ genders: [], outlet: true, newArrivals: true }],
])('finds the title of a list with %j', (chosen, title) => {
  expect(getListTitle(chosen, { OutletName: 'Аутлет', NewGoods: 'Новинки' }, i18n)).toBe(title);
});

it('an outlet list stays in the outlet until all filters are cleared, and always keeps its search text', () => {
  const opener = {
    filterParams: {},
    targetScreen: 'productList',
    outlet: true,
    activeSpecialCategory: 'outlet',
    searchQuery: 'a&b',
  } as const;
  expect(getNextList({ genders: [] }, opener, false)).toStrictEqual({
    filterParams: { genders: [], outlet: true, sq: 'a&b' },
    activeSpecialCategory: 'outlet',
    outlet: true,
    animationDisabled: true,
  });
  expect(getNextList({ genders: [] }, opener, true)).toStrictEqual({
    filterParams: { genders: [], sq: 'a&b' },
    animationDisabled: true,
  });
});
