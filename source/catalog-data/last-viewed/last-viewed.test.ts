import { beforeEach, expect, it, vi } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { answerByIds, product, stubStorage } from '../../../test-support/test-goods';
import { logger } from '../../core/errors/logger';
import {
  getLastViewedInSelectedGender,
  getLastViewedInSelectedSectionList,
  getTopProductsStringParams,
} from './last-viewed.model';
import { createLastViewedProductsStore } from './last-viewed.provider';

vi.mock('../../core/errors/logger');
beforeEach(() => vi.clearAllMocks());

function open() {
  const top = [product(5, { sex: 'male', images: [] }), product(2, { sex: 'all' })];
  const answers: Record<string, unknown> = { '/products-service/': answerByIds, '/top-service/products/': top };
  const app = createTestApp(answers);
  const store = createLastViewedProductsStore(app);
  return { ...store.getState(), held: store.getState, answers, calls: app.calls, phone: stubStorage() };
}

it('saves products that are opened at the same time, newest first, without duplicates and at most 25', async () => {
  const { setLastViewedProduct, phone } = open();
  const ids = Array.from({ length: 27 }, (_, i) => i + 1);
  await setLastViewedProduct(1);
  await Promise.all([...ids, 10, 0].map((id) => setLastViewedProduct(id)));

  expect(phone.readList('lastViewed')).toEqual([10, ...ids.reverse().filter((id) => id !== 10 && id > 2)]);
});

it('loads the last viewed products newest first, without those that the server no longer knows', async () => {
  const { getLastViewedProducts, held, calls, phone } = open();
  await getLastViewedProducts();
  expect([held().lastViewedProductsList, calls]).toEqual([[], []]);

  phone.keepList('lastViewed', [30, 999, '10', 20]);
  expect((await getLastViewedProducts()).lastViewedProductsList).toEqual([30, 10, 20]);
  expect(held().lastViewedProductsList).toEqual([30, 10, 20]);
  expect(phone.readList('lastViewed')).toContain(999);
});

it('keeps the loaded products if the next load fails', async () => {
  const { getLastViewedProducts, held, answers, phone } = open();
  phone.keepList('lastViewed', [20]);
  await getLastViewedProducts();
  answers['/products-service/'] = refusal(500);
  await expect(getLastViewedProducts()).rejects.toThrow('Не вдалося отримати останні переглянуті товари');
  expect(held().lastViewedProductsList).toEqual([20]);
});

it.each([
  ['"[3,\\"x\\",null,\\"\\",{},4]"', [3, 4]],
  ['"[3,4"', []],
  ['"{}"', []],
  ['[3,4]', []],
  ['{oops', []],
])('reads the valid ids from the stored text %s, and logs one warning', async (text, ids) => {
  const { getLastViewedProducts, setLastViewedProduct, phone } = open();
  phone.storage.setItem('lastViewed', text);

  expect((await getLastViewedProducts()).lastViewedProductsList).toEqual(ids);
  expect(await setLastViewedProduct(7)).toEqual([7, ...ids]);
  expect(logger.warn).toHaveBeenCalledOnce();
});

it('accepts top products without a sale price, a sizes grid or a picture', async () => {
  const { topProducts, topProductsList } = await open().getTopProducts();
  expect(topProductsList).toEqual([5, 2]);
  expect(topProducts[5]).toMatchObject({ salePrice: null, sizesGridId: null, images: [''] });
});

it.each([
  [undefined, undefined, ''],
  ['sections-all', 'genders-all', ''],
  [['obuv', 'sections-all'], ['female'], 'sex=female'],
  [['obuv', 'Two'], 'genders-all', 'section=obuv,Two'],
  [['a&b#c', 'd,e/f'], 'male', 'section=a%26b%23c,d%2Ce%2Ff&sex=male'],
])('for the sections %j and the genders %j, the query for top products is "%s"', (section, gender, query) => {
  expect(getTopProductsStringParams(section, gender)).toBe(query);
});

it('filters the last viewed products by the chosen sections and the first chosen gender', () => {
  const products = {
    1: product(1, { sectionId: 101, sex: 'male' }),
    2: product(2, { sectionId: 152, sex: 'female' }),
    3: product(3, { sectionId: 999, sex: 'female' }),
  };
  const sections = { 101: { id: 101, parentId: 65 }, 152: { id: 152, parentId: 97 } };
  const ids = [3, 2, 4, 1];

  expect(getLastViewedInSelectedSectionList(products, ids, sections, [65, 152, 999])).toEqual([2, 1]);
  expect(getLastViewedInSelectedSectionList(products, ids, sections, [65, 152], '2')).toEqual([1]);
  expect(getLastViewedInSelectedSectionList(products, ids, sections, undefined)).toBe(ids);
  expect(Object.keys(getLastViewedInSelectedGender('female', products, ids))).toEqual(['2', '3']);
  expect(Object.keys(getLastViewedInSelectedGender(['male', 'female'], products, ids))).toEqual(['1']);
  expect(getLastViewedInSelectedGender([], products, ids)).toEqual(products);
});
