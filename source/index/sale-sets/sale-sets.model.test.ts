import { expect, it } from 'vitest';
import type { SaleSet } from '../home.schema';
import { getCatalogSaleSets, getGroupedSaleSetsList } from './sale-sets.model';
import { FORMATS } from './tile-size.model';

const formats = { B: FORMATS.big.format, M: FORMATS.middle.format, S: FORMATS.small.format };

const toData = (sets: Partial<SaleSet>[]) => Object.fromEntries(sets.map((set, index) => [index + 1, set as SaleSet]));

it.each([
  ['', ''],
  ['M1 M2 M3', 'M2 M1, M3'],
  ['M1 B2 M3', 'B2, M3 M1'],
  ['S1 S2 S3 M4', 'M4 S1 S2, S3'],
  ['S1 M2', 'M2 S1'],
  ['M1 S2 S3', 'M1 S2 S3'],
  ['S1 M2 M3 S4', 'M3 M2, S1 S4'],
  ['B1 S2 M3 S4 S5 M6', 'B1, M3 S2 S4, M6 S5'],
  ['S1 S2 S3 S4 S5 S6 S7 S8 S9', 'S1 S2 S3 S4, S5 S6 S7 S8, S9'],
])('lays out the tiles "%s" in the rows "%s"', (tiles, rows) => {
  const names = tiles.split(' ').filter(Boolean);
  const data = toData(names.map(([kind]) => ({ saleBlockFormat: formats[kind as keyof typeof formats] })));

  const groups = getGroupedSaleSetsList(Object.keys(data).map(Number), data);

  expect(groups.map((group) => group.map((id) => names[id - 1]).join(' ')).join(', ')).toBe(rows);
});

it('puts tiles for a gender before tiles for everyone, without repeats, and filters them by section', () => {
  const data = toData([
    { genders: ['male'], sections: ['obuv'] },
    { genders: ['all'], sections: ['obuv'] },
    { genders: ['female'], sections: [] },
    { genders: ['female', 'all'], sections: ['obuv'] },
  ]);

  expect(getCatalogSaleSets('female', undefined, data, [1, 2, 3, 4])).toEqual([3, 4, 2]);
  expect(getCatalogSaleSets('female', 'obuv', data, [1, 2, 3, 4])).toEqual([4, 2]);
  expect(getCatalogSaleSets('child', 'Two', data, [1, 2, 3, 4])).toEqual([]);
});
