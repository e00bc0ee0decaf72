import { describe, expect, it } from 'vitest';
import type { Section } from '../../catalog-data/sections/section.schema';
import type { ManualSize } from '../../catalog-data/sizes/sizes-grid.schema';
import { i18n } from '../../core/languages/messages';
import { canFollowSizes, getSizeLabels, getSimilarGoods } from './favorite-card.model';

const section = (fields: Partial<Section>) => fields as Section;
const sections = {
  65: section({ id: 65, parentId: 1, unique: 'obuv' }),
  101: section({ id: 101, parentId: 65, unique: 'krosivki', name: 'Кросівки', plural: 'Кросівки' }),
  152: section({ id: 152, parentId: 97, unique: 'futbolky', name: 'Футболка', plural: 'Футболки' }),
};
const manualSizes = ['S', 'M', '42', '43'].map((worldSize) => ({ worldSize }) as ManualSize);
const shoe = { sizesGridId: 1, sizes: { 42: 0, 43: 1 }, sectionId: 101 };
const shirt = { sizesGridId: 2, sizes: { S: 1, M: 0 }, sectionId: 152 };

describe('the followed sizes', () => {
  it.each<[string, Partial<Parameters<typeof getSizeLabels>[0]>, string[]]>([
    ["stand in the shop's order, sold out or not", { product: shoe, followed: ['43', '42'] }, ['42см', '43см']],
    ['begin with those that the order lacks', { product: shirt, followed: ['S', 'XXL'] }, ['XXL', 'S']],
    ['leave out the product as a whole', { followed: ['', 'M'] }, ['M']],
    ['are none for a product without a grid', { product: { ...shirt, sizesGridId: null }, followed: ['M'] }, []],
    ['are none for a product without sizes', { product: { ...shirt, sizes: {} }, followed: ['M'] }, []],
    ['are none for a section that is not known', { product: { ...shirt, sectionId: 999 }, followed: ['M'] }, []],
    ['wait for the order', { manualSizes: null, followed: ['M'] }, []],
  ])('%s', (_, inputs, shown) => {
    expect(getSizeLabels({ product: shirt, followed: [], sections, manualSizes, ...inputs })).toEqual(shown);
  });
});

it.each([
  ['a product with sizes', true, shoe, sections],
  ['one without a grid', false, { ...shoe, sizesGridId: null }, sections],
  ['one without sizes', false, { ...shoe, sizes: {} }, sections],
  ['one whose section has not come', false, { ...shoe, sectionId: 999 }, sections],
  ['one that waits for the sections', true, shoe, {}],
])('%s can be followed in sizes: %s', (_, canFollow, product, known) => {
  expect(canFollowSizes(product, known)).toBe(canFollow);
});

it.each([
  ['unisex', sections[152], { headerTitle: 'Футболки', filterParams: { sections: ['futbolky'], genders: ['male'] } }],
  ['child', undefined, { headerTitle: 'Каталог', filterParams: { sections: [], genders: ['child'] } }],
])('goods like a product for "%s" are those of its section', (sex, of, list) => {
  expect(getSimilarGoods({ sex }, of, i18n)).toEqual(list);
});
