import { expect, it } from 'vitest';
import { createTestApp, refusal } from '../../test-support/create-test-app';
import { i18n } from '../core/languages/messages';
import type { AppContext } from '../core/stores/app.provider';
import { createCitiesStore } from './cities/cities.provider';
import { findCity, findCityByName } from './cities/city.model';
import { getProductPromotions } from './promotions/promotion.model';
import type { Promotion } from './promotions/promotion.schema';
import { createSeasonStore } from './seasons/season.provider';
import { createShopsStore } from './shops/shops.provider';
import { createTagsStore } from './tags/tags.provider';

const city = (linkUnique: string, name: string) => ({
  id: name.length,
  linkUnique,
  name,
  unique: name,
  whereCase: name,
});

it('stores the cities by slug, sorted by name', async () => {
  const app = createTestApp({
    '/cities-service/': [city('lvov', 'Львів'), city('khv', 'Харків '), city('kiev', 'Київ')],
  });
  const store = createCitiesStore(app);
  const { cities, citiesList } = await store.getState().getCities();

  expect(citiesList).toEqual(['kiev', 'lvov', 'khv']);
  expect(store.getState().cities).toBe(cities);
  expect(findCity('lvov', cities, i18n).name).toBe('Львів');
  expect(findCity('constructor', cities, i18n)).toMatchObject({ linkUnique: 'kiev', whereCase: 'Києві' });
  expect(findCityByName('Харків', cities, citiesList).linkUnique).toBe('khv');
  expect(findCityByName('харків', cities, citiesList).unique).toBe('not_defined');
});

it('stores the tags by slug, because products refer to them by slug', async () => {
  const tag = (id: number, name: string, unique: string) => {
    const gender = { male: true, female: true, child: true, unisex: true };
    return { id, name, unique, gender, declination: name, key: false, parentId: null, sectionsIds: [] };
  };
  const store = createTagsStore(
    createTestApp({ '/tags-service/': [tag(1, 'Фітнес', 'fitness'), tag(2, 'Біг', 'run')] }),
  );
  await store.getState().getTags();
  expect(store.getState()).toMatchObject({
    tagsList: ['run', 'fitness'],
    tags: { run: { id: 2 }, fitness: { id: 1 } },
  });
});

it('sorts the seasons by position, and puts one without a position first', async () => {
  const season = (id: number, position: number | null) => {
    return { id, position, unique: `${id}`, name: `${id}`, key: 0, discount: null, gender: {} };
  };
  const app = createTestApp({
    '/seasons-service/': [season(1, 20), season(2, 3), season(3, null)],
    '/seasons/:seasonUnique/': refusal(404),
  });
  const { getSeasons, getSeason } = createSeasonStore(app).getState();

  expect((await getSeasons()).seasonsList).toEqual([3, 2, 1]);
  await expect(getSeason('lito/../2030')).rejects.toThrow('lito/../2030');
  expect(app.calls[1]?.path).toBe('/seasons/lito%2F..%2F2030/');
});

it('finds the promotions of a product, whether the product lists them as ids or as objects', () => {
  const promotions = { 7: { id: 7 }, 8: { id: 8 } } as unknown as Record<string, Promotion>;
  const product = { promotions: [8, 9, { id: 7, discount: 10, unique: 'sale' }] };
  expect(getProductPromotions(product, promotions).map(({ id }) => id)).toEqual([8, 7]);
});

it('keeps the pickup shops of the city requested last, even if the answer for another city arrives later', async () => {
  const shop = (id: number) => {
    const texts = {
      address: '',
      description: '',
      metadescr: '',
      metakeys: '',
      metatitle: '',
      name: '',
      unique: '',
      tel: '',
    };
    return { id, cityId: 1, trpoint: id, tmpClosed: 0, sortOrder: 0, ...texts };
  };
  let answerKyiv = () => {};
  const kyiv = new Promise((resolve) => (answerKyiv = () => resolve([shop(1)])));
  const app: AppContext = createTestApp({
    'POST /shops-service/cities/:cityUnique/': ({ path }: { path: string }) =>
      path.includes('kiev') ? kyiv : [shop(2)],
  });
  const store = createShopsStore(app);
  const { getPickupShopsByCity } = store.getState();
  const body = { cart: { promoCode: '', paidType: '' }, products: [] };

  const first = getPickupShopsByCity('kiev', body);
  await getPickupShopsByCity('lvov', body);
  answerKyiv();

  expect((await first).map(({ id }) => id)).toEqual([1]);
  expect(store.getState().pickupShops?.map(({ id }) => id)).toEqual([2]);
});
