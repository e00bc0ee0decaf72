import { expect, it } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { getSameSizeProductsAvailable } from './same-size-products';

const kind = { sections: ['krosivki'], genders: ['male' as const] };

it.each([
  ['some products', { productsCount: 3 }, true],
  ['no products', { productsCount: 0 }, false],
  ['no count', { productsCount: null }, false],
  ['a refusal', refusal(40015), false],
])('offers products in the selected sizes only if the shop has some (answer: %s)', async (_, answer, expected) => {
  const { api } = createTestApp({ '/filters-service/': () => answer });
  expect(await getSameSizeProductsAvailable(api, { ...kind, selectedSizes: ['42'] })).toBe(expected);
});

it('sends no request for products if the customer has selected no sizes', async () => {
  const { api, calls } = createTestApp({ '/filters-service/': () => ({ productsCount: 3 }) });
  expect(await getSameSizeProductsAvailable(api, { ...kind, selectedSizes: [] })).toBe(false);
  expect(calls).toEqual([]);
});
