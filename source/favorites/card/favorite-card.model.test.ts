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

describe('sizes on a card', () => {
  it.each<[string, Partial<Parameters<typeof getSizeLabels>[0]>, string[]]>([
    ["are shown in the shop's sequence, sold out or not", { product: shoe, followed: ['43', '42'] }, ['42см', '43см']],
    ["begin with sizes that the shop's sequence lacks", { product: shirt, followed: ['S', 'XXL'] }, ['XXL', 'S']],
    ['are shown without the entry for the whole product', { followed: ['', 'M'] }, ['M']],
    ['are not shown without a size grid', { product: { ...shirt, sizesGridId: null }, followed: ['M'] }, []],
    ['are not shown for a product without sizes', { product: { ...shirt, sizes: {} }, followed: ['M'] }, []],
    ['are not shown for an unknown section', { product: { ...shirt, sectionId: 999 }, followed: ['M'] }, []],
    ["are not shown until the shop's sequence has loaded", { manualSizes: null, followed: ['M'] }, []],
  ])('the followed sizes %s', (_, inputs, shown) => {
    expect(getSizeLabels({ product: shirt, followed: [], sections, manualSizes, ...inputs })).toEqual(shown);
  });
});

it.each([
  ['a product with sizes', true, shoe, sections],
  ['a product without a size grid', false, { ...shoe, sizesGridId: null }, sections],
  ['a product without sizes', false, { ...shoe, sizes: {} }, sections],
  ['a product whose section is unknown', false, { ...shoe, sectionId: 999 }, sections],
  ['a product while the sections are loading', true, shoe, {}],
])('the customer can choose sizes to follow for %s: %s', (_, canFollow, product, known) => {
  expect(canFollowSizes(product, known)).toBe(canFollow);
});

it.each([
  ['unisex', sections[152], { headerTitle: 'Футболки', filterParams: { sections: ['futbolky'], genders: ['male'] } }],
  ['child', undefined, { headerTitle: 'Каталог', filterParams: { sections: [], genders: ['child'] } }],
])('finds products similar to a "%s" product by gender, and by section if the section is known', (sex, of, list) => {
  expect(getSimilarGoods({ sex }, of, i18n)).toEqual(list);
});
