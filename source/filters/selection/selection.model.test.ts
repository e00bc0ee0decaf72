import { expect, it } from 'vitest';
import type { FilterSelection } from '../../catalog-data/filter/filter-selection.model';
import {
  applyFilterChanges,
  DEFAULT_FILTERS,
  getChangedKind,
  hasChoice,
  transformSelectedFiltersToParams,
  type FilterChange,
} from './selection.model';

const chosen: FilterSelection = Object.freeze({ genders: ['male'], brands: [1, 2], price_to: 900 } as FilterSelection);

it.each<[string, FilterChange[], Partial<FilterSelection>, string?]>([
  ['adds a value at the end', [{ name: 'brands', value: 3, checked: true }], { brands: [1, 2, 3] }, 'brands'],
  ['does not add a value twice', [{ name: 'brands', value: 1, checked: true }], {}, 'brands'],
  ['creates a list for the first value', [{ name: 'tags', value: 'run', checked: true }], { tags: ['run'] }, 'tags'],
  ['removes a value', [{ name: 'brands', value: 1, checked: false }], { brands: [2] }, 'brands'],
  ['keeps a list that is now empty', [{ name: 'genders', value: 'male', checked: false }], { genders: [] }, 'genders'],
  ['replaces all other values', [{ name: 'brands', value: 3 }], { brands: [3] }, 'brands'],
  ['with the value 0 empties a list', [{ name: 'brands', value: 0 }], { brands: [] }],
  ['sets a price bound, even to 0', [{ name: 'price_from', value: 0, checked: true }], { price_from: 0 }],
  [
    'overrides an earlier change of the same filter',
    [
      { name: 'sizes', value: 'M' },
      { name: 'brands', value: 2, checked: false },
      { name: 'sizes', value: '' },
    ],
    { sizes: [], brands: [1] },
    'brands',
  ],
])('a change %s', (_, changes, result, kind) => {
  expect(applyFilterChanges(chosen, changes)).toStrictEqual({ ...chosen, ...result });
  expect(getChangedKind(changes)).toBe(kind);
});

it('without the flag `checked`, a filter change removes a price bound instead of setting it', () => {
  const next = applyFilterChanges(chosen, [{ name: 'price_to', value: 500 }]);
  expect(next).toStrictEqual({ genders: ['male'], brands: [1, 2] });
  expect(next.brands).toBe(chosen.brands);
});

it.each<[FilterSelection, boolean]>([
  [DEFAULT_FILTERS, false],
  [{ genders: ['genders-all'], order: 'price', outlet: true, natureSeasons: ['summer'], price_from: 0 }, false],
  [{ genders: ['child'] }, true],
  [{ genders: ['genders-all'], sizes: ['M'] }, true],
  [{ genders: [], price_to: 1 }, true],
])('returns whether %j has chosen filters: %s', (selection, expected) => expect(hasChoice(selection)).toBe(expected));

const dictionaries = {
  sections: { 5: { unique: 'kurtky' } },
  brands: { 1: { unique: 'murvento' }, 2: { unique: 'klyvar' } },
  tags: { run: { unique: 'run' } },
};

it.each<[string, FilterSelection, object]>([
  ['an empty selection', DEFAULT_FILTERS, { colors: [], genders: [], sizes: [] }],
  [
    'the selection of a list without filters',
    { order: 'recommended', genders: ['genders-all'], natureSeasons: ['summer'], is404: false },
    { genders: ['genders-all'], order: 'recommended' },
  ],
  ['unknown values', { genders: [], brands: [9], seasons: [1] }, { brands: [], seasons: [], genders: [] }],
  [
    'all filters at once',
    {
      newArrivals: true,
      outlet: true,
      order: 'price',
      price_to: 900,
      price_from: 0,
      sizes: ['M'],
      genders: ['male'],
      colors: ['red'],
      tags: ['run'],
      brands: [2, 9, 1],
      sections: [5],
    },
    {
      sections: ['kurtky'],
      brands: ['klyvar', 'murvento'],
      tags: ['run'],
      colors: ['red'],
      genders: ['male'],
      sizes: ['M'],
      price_from: 0,
      price_to: 900,
      order: 'price',
      outlet: true,
      newArrivals: true,
    },
  ],
])('converts %s into route params, with the keys in a fixed sequence', (_, selection, params) => {
  expect(Object.entries(transformSelectedFiltersToParams(selection, dictionaries))).toEqual(Object.entries(params));
});
