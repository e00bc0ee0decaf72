import { expect, it } from 'vitest';
import { sections as shop, sectionsList } from '../../../test-support/test-sections';
import { getCategories } from './categories.model';

const forWomen = { male: false, female: true, child: false, unisex: false };
const sections = { ...shop, 12: { ...shop[12]!, gender: forWomen }, 21: { ...shop[21]!, gender: forWomen } };
const counts = { 11: 3, 12: 2, 13: 0, 21: 5 };

it.each([
  [[], null, { 10: [11, 12], 20: [21] }],
  [[], 'male', { 10: [11] }],
  [[12, 13], 'male', { 10: [11, 12, 13] }],
  [[20], 'male', { 10: [11], 20: [] }],
] as const)('offers the chosen sections %j, and those with products for gender %s', (chosen, gender, expected) => {
  const categories = getCategories([10, 20], { sections, sectionsList }, { chosen: [...chosen], gender, counts });
  const tree = categories.map(({ section, subsections }) => [section.id, subsections.map(({ id }) => id)]);
  expect(Object.fromEntries(tree)).toEqual(expected);
});
