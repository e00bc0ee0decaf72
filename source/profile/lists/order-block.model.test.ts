import { expect, it } from 'vitest';
import { getProductsText } from './order-block.model';

it('lists the ordered products, even if some have no type or brand', () => {
  const shoes = { type: 'Кросівки', brand: 'Murvento', model: 'Trail 3' };
  expect(getProductsText([shoes, { type: null, brand: '', model: 'Gift' }])).toBe('Кросівки Murvento Trail 3, Gift');
  expect(getProductsText([])).toBe('');
});
