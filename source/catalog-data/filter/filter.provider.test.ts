import { expect, it } from 'vitest';
import { createTestApp, refusal, type TestCall } from '../../../test-support/create-test-app';
import { createGate, product, readQuery } from '../../../test-support/test-goods';
import { defaultFiltersLimits } from './filter-limits.model';
import { createFilterStore } from './filter.provider';

const SLOW_BRAND = 9;

/** A shop with seven products for each brand. Their ids are 100 to 106 for brand 1, and so on. */
function open() {
  const prices: Record<number, number> = {};
  const slow = createGate();
  const app = createTestApp({
    '/filters-service/'(call: TestCall) {
      const query = readQuery(call);
      if (query.has('tags[]')) return refusal(40401);
      const [offset, limit, brand] = ['offset', 'limit', 'brands[]'].map((key) => Number(query.get(key))) as [
        number,
        number,
        number,
      ];
      const ids = Array.from({ length: 7 }, (_, i) => brand * 100 + i).slice(offset, offset + limit);
      const answer = {
        ...defaultFiltersLimits,
        productsGenders: { male: 7, female: 0, child: 0, unisex: 0 },
        products: ids.map((id) => product(id, { price: prices[id] ?? 1 })),
      };
      return brand === SLOW_BRAND ? slow.pass(answer) : answer;
    },
  });
  const store = createFilterStore(app);
  const { getFilterLimits } = store.getState();
  const getHeldIds = () =>
    Object.entries(store.getState().productsByFilter?.pages ?? {}).map(
      ([page, products]) => `${page}: ${products.map(({ id }) => id)}`,
    );
  return { getFilterLimits, getHeldIds, prices, slow, getLastQuery: () => readQuery(app.calls.at(-1)!) };
}

it('loads only the next page of a stored list, but replaces the list when page 1 is requested', async () => {
  const { getFilterLimits, getHeldIds, getLastQuery } = open();
  await getFilterLimits('brands[]=1', 3, 2, 2);
  expect(getHeldIds()).toEqual(['2: 102,103', '3: 104,105']);

  await getFilterLimits('brands[]=1', 4, 2, 2);
  expect(Object.fromEntries(getLastQuery())).toMatchObject({ offset: '6', limit: '2' });
  expect(getHeldIds()).toEqual(['2: 102,103', '3: 104,105', '4: 106']);

  await getFilterLimits('brands[]=1', 1, 1, 2);
  expect(getHeldIds()).toEqual(['1: 100,101']);
});

it.each([
  ['another query', 'brands[]=2', 2, ['1: 200,201', '2: 202,203']],
  ['another page size', 'brands[]=1', 7, ['1: 100,101,102,103,104,105,106', '2: ']],
])('drops the stored pages when %s is requested', async (_, query, pageSize, pages) => {
  const { getFilterLimits, getHeldIds } = open();
  await getFilterLimits('brands[]=1', 1, 1, 2);
  await getFilterLimits(query, 2, 1, pageSize);
  expect(getHeldIds()).toEqual(pages);
});

it('sends a long list of sizes and a search text with "&" unchanged, but leaves out the language', async () => {
  const { getFilterLimits, getLastQuery } = open();
  const sizes = Array.from({ length: 30 }, (_, i) => `${i},5`);
  await getFilterLimits(`?language=ru&sq=a%26b&${sizes.map((size) => `sizes[]=${size}`).join('&')}`, 1, 1);

  expect(getLastQuery().getAll('sizes[]')).toEqual(sizes);
  expect(Object.fromEntries(getLastQuery())).toEqual({ sq: 'a&b', 'sizes[]': '29,5', offset: '0', limit: '68' });
});

it('reuses the unchanged records of a growing list, even if other lists were loaded in between', async () => {
  const { getFilterLimits, prices } = open();
  const load = async (query: string, size: number) =>
    (await getFilterLimits(query, 1, 1, size)).productsByFilter.pages[1]!;
  const before = await load('brands[]=1', 3);
  await load('brands[]=2', 5);
  prices[101] = 990;

  const after = await load('brands[]=1', 5);
  expect(before.map((record, i) => record === after[i])).toEqual([true, false, true]);
  expect(after[1]?.price).toBe(990);
});

it('keeps the loaded pages when a query is refused', async () => {
  const { getFilterLimits, getHeldIds } = open();
  await getFilterLimits('brands[]=1', 1, 1, 1);
  await expect(getFilterLimits('tags[]=gone', 1, 1)).rejects.toThrow(
    'Значення параметра фільтра особливостей некоректне',
  );
  expect(getHeldIds()).toEqual(['1: 100']);
});

it('keeps the products of the latest query, even if an earlier one is answered later', async () => {
  const { getFilterLimits, getHeldIds, slow } = open();
  const first = getFilterLimits(`brands[]=${SLOW_BRAND}`, 1, 1, 1);
  await slow.isReached;
  await getFilterLimits('brands[]=1', 1, 1, 1);
  slow.open();
  expect((await first).productsByFilter.pages[1]).toMatchObject([{ id: 900 }]);
  expect(getHeldIds()).toEqual(['1: 100']);
});
