import { expect, it } from 'vitest';
import { selectedFilters } from './filter-selection.model';

const dictionaries = {
  sections: { 65: { unique: 'obuv' } },
  sectionsList: [65, 66],
  brands: { 1: { unique: 'veltra' }, 2: { unique: 'nord' } },
  brandsList: [2, 1],
  tags: { warm: { unique: 'warm' } },
  tagsList: ['warm'],
  productsColorsList: ['black', 'white'],
  natureSeasonsList: ['summer'],
};
const nothing = { genders: ['genders-all'], order: 'recommended', is404: false };

it.each<[Parameters<typeof selectedFilters>[0], object]>([
  [undefined, {}],
  [{ genders: [], price_from: 0, price_to: '', outlet: false }, {}],
  [{ genders: 'female' }, { genders: ['female'] }],
  [{ genders: ['child', 'male', 'robot'] }, { genders: ['male', 'child'] }],
  [{ sections: 'sections-all' }, { sections: [] }],
  [{ sections: ['sections-all', 'obuv', 'gone'] }, { sections: [65] }],
  [{ sections: 'obuv-2' }, { sections: [], is404: true }],
  [{ brands: ['veltra', 'nord'] }, { brands: [2, 1] }],
  [{ brands: ['veltra', 'gone'] }, { brands: [1], is404: true }],
  [{ brands: ['sections-all'] }, { brands: [], is404: true }],
  [{ seasons: ['no-dictionary'] }, { seasons: [], is404: true }],
  [
    { tags: ['warm'], colors: ['white', 'black'] },
    { tags: ['warm'], colors: ['black', 'white'] },
  ],
  [{ natureSeasons: ['winter'] }, { natureSeasons: [], is404: true }],
  [
    { sizes: ['XXXXL'], order: 'new', outlet: true },
    { sizes: ['XXXXL'], order: 'new', outlet: true },
  ],
  [
    { price_from: '0', price_to: '1500.9' },
    { price_from: 0, price_to: 1500 },
  ],
  [{ price_from: 'cheap' }, {}],
])('reads the route %j', (route, selection) => {
  expect(selectedFilters(route, dictionaries)).toStrictEqual({ ...nothing, ...selection });
});
