import { expect, it } from 'vitest';
import { product } from '../../../../test-support/test-goods';
import { sections } from '../../../../test-support/test-sections';
import { getSimilarProductsFilterParams } from './similar-models.model';

const brands = { 3: { unique: 'murvento' } };

it('finds similar products by section, gender, brand and first colour', () => {
  const shoes = product(1, { sectionId: 11, brandId: 3, sex: 'female', colors: { 0: 'white', 1: 'red' } });
  const filter = getSimilarProductsFilterParams(shoes, sections, brands);
  expect(JSON.stringify(filter)).toBe(
    '{"sections":["krosivki"],"genders":["female"],"brands":["murvento"],"colors":["white"],"order":"recommended"}',
  );
});

it('does not filter similar products by unknown values', () => {
  const strange = product(1, { sectionId: 999, brandId: 9, sex: 'unisex', colors: { 1: 'red' } });
  const everything = { sections: 'sections-all', genders: 'genders-all', order: 'recommended' };
  expect(getSimilarProductsFilterParams(strange, sections, brands)).toStrictEqual(everything);
  expect(getSimilarProductsFilterParams(null, {}, null)).toStrictEqual(everything);
});
