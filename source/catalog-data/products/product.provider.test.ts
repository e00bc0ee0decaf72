import { expect, it, vi } from 'vitest';
import { createTestApp, refusal, type TestCall } from '../../../test-support/create-test-app';
import { createGate, product } from '../../../test-support/test-goods';
import { isAborted } from '../../core/errors/errors';
import { i18n } from '../../core/languages/messages';
import { createProductStore, type ProductContext } from './product.provider';

vi.mock('../../core/errors/logger');

function open(answers: Record<string, unknown>) {
  const app = createTestApp(answers);
  const store = createProductStore(app);
  return { ...store.getState(), held: store.getState, calls: app.calls };
}

it('stores the product that was requested last, and none that was requested with `isKept` false', async () => {
  const gate = createGate();
  const { getProduct, held } = open({
    '/products-service/:unique/': ({ path }: TestCall) =>
      path.includes('slow') ? gate.pass(product(1)) : product(path.includes('quick') ? 2 : 3),
  });

  const [slow, quick] = [getProduct('slow'), getProduct('quick')];
  await Promise.all([quick, getProduct('aside', false)]);
  gate.open();

  expect((await slow).product.id).toBe(1);
  expect(held().product?.id).toBe(2);
});

it('stores only the offers of the latest product, under its id', async () => {
  const offer = {
    id: 1,
    unique: '',
    name: '',
    type: '',
    discount: 5,
    discountAvailable: true,
    promocode: '',
    productId: 7,
    productDescription: '',
  };
  const { getPromotionsByProductUnique, held } = open({
    '/products-service/:unique/promotions/': ({ path }: TestCall) =>
      path.includes('club') ? { discountCard: offer } : null,
  });

  await getPromotionsByProductUnique('club');
  expect(held().productPromotionsDiscount).toEqual({ 7: { discountCard: offer } });
  await getPromotionsByProductUnique('none');
  expect(held().productPromotionsDiscount).toEqual({});
});

it('sorts colour variants of a product by id, all colours by key and product groups by position', async () => {
  const group = (id: number, position: number) => ({
    id,
    position,
    name: null,
    description: null,
    unique: null,
    published: true,
    productsList: [],
  });
  const store = open({
    '/products-service/:productId/otherColors/': [product(30), product(100), product(4)],
    '/products-service/colors/': { colors: { white: 'Білий', Blue: 'Синій', black: 'Чорний' } },
    '/productsGroups/': { productsGroups: [group(1, 5), group(3, 2), group(2, 2)], products: [] },
  });
  await Promise.all([
    store.getOtherColorsProductsById(1),
    store.getProductsColors(),
    store.getProductsRecommendedGroups(),
  ]);

  expect(store.held().productsOtherColorsList).toEqual([4, 30, 100]);
  expect(store.held().productsColorsList).toEqual(['black', 'Blue', 'white']);
  expect(store.held().productsRecommendedGroups.map(({ id }) => id)).toEqual([3, 2, 1]);
});

it.each([
  [['Легкі', 'Теплі'], ['Легкі', 'Теплі'], []],
  [{ a: { id: 4, name: 'Легкі', parentId: 1 } }, { 4: { id: 4, name: 'Легкі', parentId: 1 } }, [4]],
])('stores the properties %o', async (answer, productProperties, productPropertiesList) => {
  const { getProductProperties, held } = open({ '/products/:productId/properties/': answer });
  await getProductProperties(9);
  expect(held()).toMatchObject({ productProperties, productPropertiesList, productPropertiesId: 9 });
});

it('stores the capsules in the requested sequence, and keeps them if a later call is refused or aborted', async () => {
  const { getProductCapsules, held, calls } = open({
    '/products-capsules/:uniq/': ({ path }: TestCall) => {
      const id = Number(path.split('/')[2]);
      return id ? { id, nameCapsule: '', productsInCapsule: [] } : refusal(404);
    },
  });
  expect(await getProductCapsules([])).toEqual({ productCapsules: null, productCapsulesList: null });
  expect(calls).toEqual([]);

  await getProductCapsules(['8', '3']);
  await expect(getProductCapsules(['5', 'gone'])).rejects.toThrow('Капсула продукту не знайдено');
  const controller = new AbortController();
  controller.abort();
  await expect(getProductCapsules(['5'], [controller])).rejects.toSatisfy(isAborted);
  expect(held().productCapsulesList).toEqual([8, 3]);
});

it('clears the proposals and the similar products if they fail to load', async () => {
  const answers: Record<string, unknown> = {
    '/search-service/proposes/': [{ sectionId: 1, proposals: '', products: [] }],
    '/search-service/similars/': [product(1)],
  };
  const store = open(answers);
  const load = () =>
    Promise.allSettled([store.getProposesSectionsProducts('a', 6), store.getSimilarRecomendedProducts('a')]);
  await load();
  expect(store.held()).toMatchObject({ proposesSectionsProductsList: [{}], similarRecommendedProductsList: [1] });

  for (const path in answers) answers[path] = refusal(500);
  await load();
  expect(store.held()).toMatchObject({
    proposesSectionsProductsList: [],
    similarRecommendedProducts: null,
    similarRecommendedProductsList: [],
  });
});

type Ask = (store: ProductContext) => Promise<unknown>;
const everyCall = (answer: unknown) =>
  new Proxy({}, { get: () => answer, getOwnPropertyDescriptor: () => ({ configurable: true }) });

it.each<[string, Ask]>([
  ['/products-service/7/rests/', (store) => store.getWarehouseStock(7)],
  ['/products-service/7/rests/?city=kiev', (store) => store.getWarehouseStock(7, { linkUnique: 'kiev' })],
  [
    '/search-service/proposes/?value=a&size=6&ids[]=1&ids[]=2',
    (store) => store.getProposesSectionsProducts('a', 6, [1, 2]),
  ],
  ['/filters-service/?brands[]=b&orderBy=popular&offset=0&limit=30', (store) => store.getProductsHitBrand('b', 'all')],
  ['/filters-service/?seasons[]=s&genders[]=all&orderBy=popular', (store) => store.getProductsHitSeason('s', 'all')],
  ['/products-service/a%2Fb%3Fc/', (store) => store.getProduct('a/b?c')],
  ['/products-service/barcode/a%2Fb%3Fc/', (store) => store.getProductInfoByBarcode('a/b?c')],
  ['/products-service/7/similars/?limit=10', (store) => store.getSimilarProducts(7)],
])('requests %s', async (path, ask) => {
  const { held, calls } = open(everyCall(refusal(500)));
  await expect(ask(held())).rejects.toThrow();
  expect(calls.map((call) => decodeURI(call.path))).toEqual([path]);
});

it.each<[number, string, Ask]>([
  [4041, 'Посилання не дійсне', (store) => store.getProduct('a')],
  [4041, i18n._('cUYFPP'), (store) => store.getProductInfoByBarcode('1')],
  [4041, i18n._('+t2PPS'), (store) => store.getProductInfoByBarcode('1', true)],
  [418, 'Помилка при відправці запиту', (store) => store.getProductInfoByBarcode('1')],
  [40006, 'Значення параметра фільтра брендів некоректне', (store) => store.getProductsHitBrand('b', 'male')],
])('reports the error code %d as "%s"', async (code, message, ask) => {
  await expect(ask(open(everyCall(refusal(code))).held())).rejects.toMatchObject({ message, payload: { code } });
});
