import { expect, it } from 'vitest';
import { getProductEvent } from './analytics-items.model';

it.each([
  [900, 900],
  [0, 1200],
  [null, 1200],
])('values a product of 1200 with the sale price %s at %i', (salePrice, value) => {
  const product = { articul: 'A1', name: 'Кеди', brandId: 5, sectionId: 123, price: 1200, salePrice };
  expect(getProductEvent(product, {})).toMatchObject({ value, items: [{ item_id: 'A1', quantity: 1 }] });
});
