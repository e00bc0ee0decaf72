import { expect, it } from 'vitest';
import { getSortedProductSize } from './sizes-grid.model';

const order = ['XS', 'S', 'M', 'L', 'UNI', 'S'].map((worldSize, i) => ({ sectionId: i < 4 ? 97 : 98, worldSize }));

it('sorts sizes in the same way for all sections, and puts unknown sizes first', () => {
  const sizes = { L: 2, UNI: 1, S: 0, M: 5, 'one-off': 1 };
  expect(getSortedProductSize(sizes, order, 65)).toEqual(['one-off', 'M', 'L', 'UNI']);
  expect(getSortedProductSize(sizes, order, 98, false)).toEqual(['one-off', 'S', 'M', 'L', 'UNI']);
  expect(getSortedProductSize({ M: 1 }, [], 65)).toEqual(['M']);
});

it('returns no sizes until their sequence has loaded, and none for a product without a section', () => {
  expect(getSortedProductSize({ M: 1 }, null, 65)).toEqual([]);
  expect(getSortedProductSize({ M: 1 }, order, 0)).toEqual([]);
});
