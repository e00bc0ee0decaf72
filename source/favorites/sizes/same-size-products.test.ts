import { expect, it } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { getSameSizeProductsAvailable } from './same-size-products';

const kind = { sections: ['krosivki'], genders: ['male' as const] };

it.each([
  ['some', { productsCount: 3 }, true],
  ['none', { productsCount: 0 }, false],
  ['no count', { productsCount: null }, false],
  ['a refusal', refusal(40015), false],
])('offers goods in these sizes only if the shop has them: %s', async (_, answer, expected) => {
  const { api } = createTestApp({ '/filters-service/': () => answer });
  expect(await getSameSizeProductsAvailable(api, { ...kind, selectedSizes: ['42'] })).toBe(expected);
});

it('asks nothing where no size is followed', async () => {
  const { api, calls } = createTestApp({ '/filters-service/': () => ({ productsCount: 3 }) });
  expect(await getSameSizeProductsAvailable(api, { ...kind, selectedSizes: [] })).toBe(false);
  expect(calls).toEqual([]);
});
