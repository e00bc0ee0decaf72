import { expect, it } from 'vitest';
import { customerA, openTestShop } from '../../../test-support/test-shop';
import { createPopularQueriesStore } from '../popular-queries/popular-queries.provider';
import { isSearchEmpty } from './search.model';
import { createSearchStore } from './search.provider';

const { shop, startApp } = await openTestShop();

function start() {
  const store = createSearchStore(startApp());
  const find = (text: string, limit?: number) =>
    store.getState().search(text, `sq=${encodeURIComponent(text)}`, 1, 1, {}, {}, limit);
  return { store, find };
}

it('suggests up to five texts, four products and all categories, even before brands and sections load', async () => {
  const tips = [...'abcdefgh'];
  const categories = [...'abcdefghijkl'].map((unique, id) => ({ id, unique, name: unique }));
  await shop.rule({ path: '/search-service/autocomplete/', envelope: { data: tips } });
  await shop.rule({ path: '/search-service/sections/', envelope: { data: categories } });
  const result = await start().find('murvento');

  expect(result.autocomplete.map(({ name }) => name)).toEqual(tips.slice(0, 5));
  expect(result.searchCategories).toHaveLength(12);
  expect(result.searchCategories[0]?.link).toBe('/catalog/a/genders-all/');
  expect(result.searchBrands[0]?.link).toBe('/catalog/sections-all/genders-all/brands-murvento/');
  expect(result.searchProductsList.length).toBeGreaterThan(4);
  expect(result.autocompleteProducts).toMatchObject(
    result.responseSearchProducts.slice(0, 4).map(({ id, name }) => ({ id, name: ` ${name}`, productCategory: '' })),
  );
  expect(isSearchEmpty(result)).toBe(false);

  await shop.removeRules();
  expect(isSearchEmpty(await start().find('zzzz'))).toBe(true);
});

it('reuses existing product objects when more load, so that their cards are not redrawn', async () => {
  const { find } = start();
  const first = await find('кросівки', 10);
  const grown = await find('кросівки', 20);
  expect(grown.responseSearchProducts[9]).toBe(first.responseSearchProducts[9]);
});

it.each([
  ['/search-service/autocomplete/', 40001, 'Пошуковий запит не може бути порожнім'],
  ['/search-service/brands/', 500, 'Не вдалося виконати операцію пошуку, зверніться в підтримку'],
  ['/filters-service/', 40019, 'Значення параметра сортування некоректне'],
])('rejects the whole search if %s is refused with %i', async (path, code, message) => {
  const { store, find } = start();
  await store.getState().getSearch('', 1, 1);
  await shop.rule({ path, envelope: { code, status: 'error' } });

  await expect(find('кросівки')).rejects.toMatchObject({ message });
  expect(store.getState().searchResult).toBeNull();
});

it('does not request a page again that it has already loaded', async () => {
  const { getSearch } = start().store.getState();
  await getSearch('', 3, 2);
  const { pages } = await getSearch('', 4, 2);

  expect((await shop.calls('GET /filters-service/')).map(({ query }) => query)).toMatchObject([
    { offset: '30', limit: '60' },
    { offset: '90', limit: '30' },
  ]);
  expect(Object.entries(pages).map(([page, goods]) => `${page}: ${goods.length}`)).toEqual(['2: 30', '3: 30', '4: 30']);
});

it('keeps each text once in the history, newest first, and distinguishes upper and lower case', () => {
  const { store } = start();
  for (const text of ['a', 'b', 'A', 'c', 'a']) store.getState().addSearchQuery(text);
  for (const text of ['c', 'unknown']) store.getState().deleteSearchQuery(text);
  expect(store.getState().searchHistory).toEqual(['a', 'A', 'b']);
});

it('lets only an administrator change the popular queries', async () => {
  const refused = createPopularQueriesStore(startApp({ session: customerA })).getState();
  await expect(refused.deletePopularQuery(1)).rejects.toMatchObject({ payload: { code: 403 } });
  expect(await shop.calls(/popular/)).toEqual([]);

  const users = await shop.read<object[]>('users');
  await shop.write(
    'users',
    users.map((user) => ({ ...user, role: 'admin' })),
  );
  const store = createPopularQueriesStore(startApp({ session: { ...customerA, role: 'admin' } }));
  const admin = store.getState();
  await admin.getPopularQueries();
  await admin.deletePopularQuery(2);
  expect(store.getState().popularQueriesList).toEqual([1, 3, 4, 5]);

  await admin.createPopularQuery({ link: '/new/', unique: 'new', name: { ua: 'Нове', ru: 'Новое' } });
  await admin.updatePopularQuery({ ...store.getState().popularQueries[1]!, link: '/changed/' });
  await admin.updatePopularQueriesPositions([6, 5, 4, 3, 1]);
  await admin.getPopularQueries();
  expect(store.getState()).toMatchObject({
    popularQueriesList: [6, 5, 4, 3, 1],
    popularQueries: { 1: { link: '/changed/' }, 6: { link: '/new/' } },
  });
});
