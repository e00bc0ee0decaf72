import { expect, it } from 'vitest';
import { sections } from '../../../test-support/test-sections';
import { getProductSizeGridImage, infolinesValueOnCatalogPage } from './catalog-page.model';

it.each([
  [0, '0'],
  [11, '2'],
  [400, '4'],
])('before the product at index %d, the grid has %s info lines', (position, expected) => {
  expect(infolinesValueOnCatalogPage(position, [0, '0', 0], 2)).toBe(expected);
});

it.each([
  [{ sectionId: 11, typeId: 1 }, 'grid-shoes-image-ru'],
  [{ sectionId: 21, typeId: 1 }, 'grid-jacket-image-ru'],
  [{ sectionId: 21, typeId: null }, 'gridimage-ru'],
  [{ sectionId: 99, typeId: 1 }, 'gridimage-ru'],
])('explains how to measure %j with the picture "%s"', (product, expected) => {
  expect(getProductSizeGridImage(product, { 1: { unique: 'kurtka' } }, sections, 'ru')).toBe(expected);
});
