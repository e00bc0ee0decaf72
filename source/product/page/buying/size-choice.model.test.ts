import { expect, it } from 'vitest';
import { product } from '../../../../test-support/test-goods';
import { sections } from '../../../../test-support/test-sections';
import { getPreferredSizeKey, getPreselectedSize, getProductSizes, getSizeOptions } from './size-choice.model';

const order = ['26', '27', '26.5', 'S'].map((worldSize) => ({ sectionId: 10, worldSize }));
const shoes = product(1, { sectionId: 11, sizesGridId: 5, sizes: { '26.5': 1, 27: 0, 26: 2 } });

it("shows all sizes in the shop's sequence, and those of shoes in centimetres", () => {
  const sizes = getProductSizes(shoes, sections, order);
  const grid = { id: 5, intersectionsEuro: { 26: '41', 27: null } };

  expect(getSizeOptions(sizes, shoes, grid, sections)).toEqual([
    { label: '26\u2009см', description: 'EUR\u200941', value: '26', isAvailable: true },
    { label: '27\u2009см', description: '', value: '27', isAvailable: false },
    { label: '26.5\u2009см', description: '', value: '26.5', isAvailable: true },
  ]);
  expect(getSizeOptions(sizes, shoes, null, sections)).toEqual([]);

  const jacket = product(2, { sectionId: 21, sizesGridId: 6, sizes: { S: 1 } });
  expect(getSizeOptions(['S'], jacket, { id: 6 }, sections)).toMatchObject([{ label: 'S' }]);
});

it.each([
  ['without a size grid', { ...shoes, sizesGridId: null }, order],
  ['of an unknown section', { ...shoes, sectionId: 999 }, order],
  ['before the sequence of sizes has loaded', shoes, null],
])('has no sizes to show for a product %s', (_, product, manualSizes) => {
  expect(getProductSizes(product, sections, manualSizes)).toEqual([]);
});

it.each([
  ['the remembered size', '26', '26.5', '26'],
  ["the customer's own size if none is remembered", null, '26.5', '26.5'],
  ['no size if the remembered one is sold out', '27', '26.5', null],
  ["no size if the customer's own one is sold out", null, '27', null],
  ['no size for a guest if none is remembered', null, null, null],
  ['no size if the stored value is not a string', { size: '26' }, null, null],
])('preselects %s', (_, remembered, ownSize, size) => {
  expect(getPreselectedSize(shoes, remembered, ownSize)).toBe(size);
});

it('remembers one size each for shoes, clothes and accessories', () => {
  const keys = [11, 21, 999].map((sectionId) => getPreferredSizeKey({ sectionId }, sections));
  expect(keys).toEqual(['PREFERRED_SHOES_SIZE', 'PREFERRED_CLOTHES_SIZE', 'PREFERRED_ACCESSORIES_SIZE']);
});
