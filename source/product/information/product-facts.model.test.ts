import { expect, it } from 'vitest';
import { product } from '../../../test-support/test-goods';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { i18n } from '../../core/languages/messages';
import { getProductFacts, type FactSources } from './product-facts.model';

const sources: FactSources = {
  sections: { 1: { name: 'Кросівка', plural: 'Кросівки' }, 2: { name: 'Термобілизна', plural: '' } },
  brands: { 1: { name: 'Murvento' } },
  collections: { 1: { name: 'Ранок' } },
  productsColors: { red: 'червоний', blue: 'синій' },
  technologies: { 1: { name: 'DryStep' }, 2: { name: '' }, 3: { name: 'AirCore' } },
  countries: { 1: { name: 'Україна' } },
  composeSeasonValue: () => 'Літо',
};

it.each<[string, Partial<ProductFull>, Record<string, string>]>([
  ['no data', {}, {}],
  ['nature seasons but no season', { natureSeasons: ['summer'], seasonId: 0 }, {}],
  ['unknown ids', { sex: 'robot', sectionId: 9, brandId: 9, collectionId: 9, countryId: 9 }, {}],
  ['a section without a plural', { sectionId: 2 }, { category: 'Термобілизна' }],
  ['colours with and without a name', { colors: { 0: 'blue', 1: 'none', 2: 'red' } }, { color: 'Синій, червоний' }],
  ['technologies that are not sorted by id', { technologies: [3, 2, 9, 1] }, { technologies: 'AirCore, DryStep' }],
  [
    'most fields filled',
    { sex: 'unisex', articul: 'A1', seasonId: 1, apexMaterials: 'Бавовна', sectionId: 1, brandId: 1, collectionId: 1 },
    {
      gender: 'Унiсекс',
      articul: 'A1',
      season: 'Літо',
      materials: 'Бавовна',
      category: 'Кросівки',
      brand: 'Murvento',
      collection: 'Ранок',
    },
  ],
])('lists the characteristics of a product with %s', (_, fields, expected) => {
  const facts = getProductFacts(product(1, fields), sources, i18n);
  expect(Object.fromEntries(facts.map(({ key, value }) => [key, value]))).toEqual(expected);
});
