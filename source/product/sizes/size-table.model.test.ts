import { expect, it } from 'vitest';
import { getSizeRow } from './size-table.model';

const grid = {
  intersections: { M: '46', L: '', XL: null },
  intersectionsEuro: { M: '46/48' },
  description: { M: 'Обхват грудей 92-98 см', L: null },
};

it.each([
  ['M', grid, ['46', '46/48', 'Обхват грудей 92-98 см']],
  ['L', grid, ['', '-', '-']],
  ['XL', grid, ['-', '-', '-']],
  ['M', null, ['-', '-', '-']],
  ['1', { description: ['перший', 'другий'] }, ['-', '-', 'другий']],
  ['M', { description: ['перший', 'другий'] }, ['-', '-', '-']],
])('for size %s of the grid $1, the row shows $2', (value, given, [standard, euro, description]) => {
  expect(getSizeRow({ label: '', value }, given)).toEqual({ label: '-', standard, euro, description });
});
