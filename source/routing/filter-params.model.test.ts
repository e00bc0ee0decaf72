import { expect, it } from 'vitest';
import {
  calculateNumberOfSelectedFilters,
  extractSelectedFilters,
  transformGenderSelectedByUser,
  type FilterParams,
} from './filter-params.model';

it.each<[string, FilterParams | null | undefined, number, string[]]>([
  ['nothing at all', undefined, 0, []],
  ['all goods', { genders: 'genders-all', sections: 'sections-all' }, 0, []],
  ['all goods, as lists', { genders: ['genders-all'], sections: ['sections-all'] }, 0, []],
  ['emptied lists and flags', { genders: [], brands: [], outlet: false, price_to: null }, 0, []],
  ['price limits from a link', { price_from: '500', price_to: '9000' }, 2, []],
  ['price limits that are not numbers', { price_from: '', price_to: 'cheap' }, 0, []],
  ['a minimum price of 0', { price_from: 0 }, 1, ['price_from']],
  [
    'several values of one kind',
    { sizes: ['40', '41'], colors: ['red', 'blue'], outlet: true },
    5,
    ['outlet', 'colors', 'sizes'],
  ],
  ['parameters that are not filters', { sq: 'м’яч', order: 'price', page: '2', city: 'kiev' }, 0, []],
])('counts the chosen filters: %s', (_, params, values, kinds) => {
  expect(calculateNumberOfSelectedFilters(params)).toBe(values);
  const { count, activeFilters } = extractSelectedFilters(params);
  expect(Object.keys(activeFilters)).toEqual(kinds);
  expect(count).toBe(kinds.length);
  expect(activeFilters).toEqual(Object.fromEntries(kinds.map((kind) => [kind, params?.[kind as keyof FilterParams]])));
});

it.each<[FilterParams['genders'], string | null]>([
  [['female', 'male'], 'female'],
  [['child'], null],
  ['genders-all', null],
  [undefined, null],
])('the adult gender in %j is %s', (genders, expected) => {
  expect(transformGenderSelectedByUser({ genders })).toBe(expected);
});
