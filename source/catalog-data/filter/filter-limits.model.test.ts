import { expect, it } from 'vitest';
import type { Tag } from '../tags/tag.schema';
import {
  createDisabledTagsList,
  defaultFiltersLimits,
  getFilteredColors,
  getFiltersLimitsData,
} from './filter-limits.model';

const reply = {
  ...defaultFiltersLimits,
  productsGenders: { male: 1, female: 0, child: 0, unisex: 0 },
  productsBrands: { 1: 4, 3: 0 },
  productsTags: { warm: 2 },
  productsColors: { black: 1, white: 5 },
  productsSizes: { S: 1, M: 1 },
};

it('lists only the filter values for which the server returns a product count, even if it is 0', () => {
  const manualSizes = ['M', 'L', 'S', 'M'].map((worldSize) => ({ sectionId: 97, worldSize }));
  const lists = { brandsList: [3, 2, 1], tagsList: ['constructor', 'warm'], productsColorsList: null, manualSizes };

  expect(getFiltersLimitsData(reply, lists)).toMatchObject({
    brandsList: [3, 1],
    tagsList: ['warm'],
    colorsList: [],
    sizesList: ['M', 'S'],
  });
  expect(getFiltersLimitsData(undefined, lists)).toMatchObject({ brandsList: [], productsCount: 2 });
});

it('returns the colours sorted by number of products, and leaves the given list unchanged', () => {
  const colors = ['red', 'black', 'white'];
  expect(getFilteredColors(reply, colors)).toEqual(['white', 'black', 'red']);
  expect(colors).toEqual(['red', 'black', 'white']);
});

it.each([
  [null, ['any', 'shoes']],
  [65, ['key']],
  [97, ['shoes']],
])('if the chosen section is %s, disables the tags %o', (sectionId, disabled) => {
  const tag = (unique: string, key: boolean, sectionsIds: number[]) => ({ unique, key, sectionsIds }) as Tag;
  const tags = { any: tag('any', false, []), shoes: tag('shoes', false, [65]), key: tag('key', true, [97]) };
  const entries = createDisabledTagsList(sectionId, ['any', 'gone', 'shoes', 'key'], tags);
  expect(entries.map(({ value }) => value)).toEqual(disabled);
});
