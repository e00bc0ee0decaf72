import type { Product } from '../shop-server/catalogue/product';
import { holdAnswer } from './support/late-answer';
import type { Shop } from './support/shop';
import { ShopDataPage } from './support/shop-data';
import { expect, test as base } from './support/test';

const test = base.extend<{ data: ShopDataPage }>({ data: ({ phone }, use) => use(new ShopDataPage(phone)) });

const readLog = async (shop: Shop, text: string) =>
  (await shop.log()).map(({ message }) => message).filter((message) => message.includes(text));

const specials = [
  ['plain', 'Футболка Klyvar Bazova', 'Футболка Klyvar Bazova', '1200 грн · available · S M L XL 3XL'],
  ['sale', 'Кросівки Tremolin Ranok 2', 'Кроссовки Tremolin Ranok 2', /^3000 грн · −25% · available · 25 25.5 26 26.5/],
  ['out-of-stock', 'Кросівки Drivako Lehit 4', 'Кроссовки Drivako Lehit 4', /грн · not available$/],
  ['no-grid', "М'яч Sontreg Тайм, розмір 5", 'Мяч Sontreg Тайм, размер 5', /грн · not available$/],
  ['no-section', 'Шкарпетки Klyvar Пара, 1 шт.', 'Носки Klyvar Пара, 1 шт.', /грн · available$/],
  [
    'no-pictures',
    'Термобілизна Vaskiro Druha Shkira',
    'Термобельё Vaskiro Druha Shkira',
    /грн · available · S M L XL$/,
  ],
  ['unpublished', 'Футболка Sontreg Finish', 'Футболка Sontreg Finish', /грн · not available/],
  ['unpublished-available', 'Кросівки Vaskiro Promin', 'Кроссовки Vaskiro Promin', /грн · available/],
  ['trash', 'Штани для бігу Tremolin Krok', 'Брюки для бега Tremolin Krok', /грн · not available/],
  [
    'rich',
    'Трейлові кросівки Tremolin Hrebin 2',
    'Трейловые кроссовки Tremolin Hrebin 2',
    /грн · available · 25 25.5 26/,
  ],
  ['bare', 'Шкарпетки Sontreg Тиждень, 3 пари', 'Носки Sontreg Неделя, 3 пары', '150 грн · available · S M L'],
] as const;

for (const language of ['ua', 'ru']) {
  test(`the special goods have their titles, prices and sizes in ${language}`, async ({ phone, data }) => {
    await phone.keep({ language });
    await data.open();
    await data.showSpecialGoods();

    for (const [slug, ua, ru, facts] of specials) {
      await expect(data.row(slug).getByTestId('row-title')).toHaveText(language === 'ua' ? ua : ru);
      await expect(data.row(slug).getByTestId('row-facts')).toHaveText(facts);
    }
  });
}

test('a selection shows what the shop has for it, and an unknown value does no harm', async ({ shop, data }) => {
  const products = await shop.read<Product[]>('products');
  const expected = products
    .filter(({ published, trash, brandId, tags }) => published && !trash && brandId === 7 && tags.includes('dlya-bihu'))
    .map(({ unique }) => unique);
  await data.open();

  await data.select('brands[]=tremolin&tags[]=dlya-bihu', 'All');
  await expect(data.fact('found')).toHaveText(String(expected.length));
  await expect(data.fact('by brand')).toContainText(`tremolin ${expected.length}`);
  await expect(data.fact('by tag')).toContainText(`dlya-bihu ${expected.length}`);
  expect((await data.slugs().allTextContents()).sort()).toEqual(expected.sort());

  await data.select('brands[]=nobody');
  await expect(data.fact('found')).toHaveText('not found');
  await data.select('orderBy=chance');
  await expect(data.toast('Значення параметра сортування некоректне')).toBeVisible();
  await expect(data.slugs()).toHaveCount(expected.length);
});

test('goods that were opened count as last viewed, after a restart too', async ({ data }) => {
  await data.open();
  await data.showSpecialGoods();
  for (const slug of ['sale', 'plain', 'outlet', 'sale']) await data.row(slug).getByTestId('row-title').click();
  await expect(data.fact('last viewed')).toHaveText('sale, outlet, plain');

  await data.open();
  await expect(data.fact('last viewed')).toHaveText('sale, outlet, plain');
});

const overlaps = [
  {
    fact: 'pickup shops',
    method: 'POST',
    slow: 'kiev',
    quick: 'zp',
    ask: (data: ShopDataPage, city: string) => data.ask('Pickup shops', city),
  },
  {
    fact: 'product',
    method: 'GET',
    slow: 'plain',
    quick: 'sale',
    ask: (data: ShopDataPage, slug: string) => data.ask('Product', slug),
  },
  {
    fact: 'found',
    method: 'GET',
    slow: 'female',
    quick: 'child',
    ask: (data: ShopDataPage, gender: string) => data.select(`genders[]=${gender}`),
  },
];

for (const { fact, method, slow, quick, ask } of overlaps) {
  test(`of two overlapping calls for "${fact}" the second stays`, async ({ page, data }) => {
    await data.open();
    const before = await data.fact(fact).innerText();
    const late = await holdAnswer(page, method, new RegExp(`/api/.*${slow}`));
    await ask(data, slow);
    await late.isMade;
    await ask(data, quick);
    await expect(data.fact(fact)).not.toHaveText(before);
    const second = await data.fact(fact).innerText();

    await late.deliver();
    await expect(data.fact(fact)).toHaveText(second);
    // The first answer would have shown.
    await ask(data, slow);
    await expect(data.fact(fact)).not.toHaveText(second);
  });
}

// One page for each, or the toast of the first would stand in for the others.
for (const [button, facts] of Object.entries({
  'Reload favourites': ['favourites', 'favourites count'],
  'Reload last viewed': ['last viewed'],
  'Reload dictionaries': ['sections', 'brands', 'shops'],
  More: ['found', 'shown'],
})) {
  test(`"${button}" without a network keeps what is there and gives the reason`, async ({ phone, page, data }) => {
    await phone.keep({ PHPSESSID: 'seed-token-a', lastViewed: '[10001]' });
    await data.open();
    await expect(data.fact('user')).toHaveText('101 Олена');
    const readFacts = () => Promise.all(facts.map((name) => data.fact(name).innerText()));
    const before = await readFacts();
    await page.route('**/api/**', (route) => route.abort());
    await data.press(button);

    await expect(data.toast('зʼєднання з інтернетом відсутнє')).toBeVisible();
    expect(await readFacts()).toEqual(before);
  });
}

test('an answer with one wrong field is refused in words, and the log names the field', async ({
  phone,
  shop,
  data,
}) => {
  await phone.keep({ language: 'ru' });
  await data.open();
  await shop.rule({ path: '/filters-service/', data: { products: { 2: { price: 'free' } } } });
  await data.press('More');

  await expect(data.toast('невалидные данные')).toBeVisible();
  await expect(data.slugs()).toHaveCount(30);
  await expect.poll(() => readLog(shop, 'on URL: /filters-service/')).toContainEqual(expect.stringContaining('price'));
});

test('signs of an address in a value reach the server as that one value', async ({ shop, data }) => {
  const value = '../a/b&c=d#e?f';
  const segment = encodeURIComponent(value);
  await data.open();
  await shop.forgetCalls();
  for (const button of ['Product', 'Barcode', 'Top of section']) await data.ask(button, value);
  await data.ask('Product', '..');
  await expect(data.toast('Не вдалося отримати товар')).toBeVisible();

  await expect.poll(() => shop.calls(/^GET \/(products|top)-service/)).toHaveLength(3);
  expect(await shop.calls(`GET /products-service/${segment}/`)).toHaveLength(1);
  expect(await shop.calls(`GET /products-service/barcode/${segment}/`)).toHaveLength(1);
  const [top] = await shop.calls('GET /top-service/products/');
  expect(top?.query).toEqual({ section: value, language: 'ua', version: expect.any(String) });
});

test('spoilt lists on the phone cost their spoilt entries and one warning each', async ({ phone, shop, data }) => {
  await phone.keep({ lastViewed: '[10004,', wishes: JSON.stringify([{ id: 10001, size: 'M' }, { id: null }]) });
  await data.open();
  await expect(data.fact('favourites')).toHaveText('plain (M)');
  await data.showSpecialGoods();
  await data.heart('sale').click();
  await data.row('sale').getByTestId('row-title').click();
  await expect(data.fact('favourites')).toHaveText('sale, plain (M)');
  await expect(data.fact('last viewed')).toHaveText('sale');

  await data.open();
  await expect(data.fact('favourites')).toHaveText('sale, plain (M)');
  await expect.poll(() => readLog(shop, '"wishes"')).toHaveLength(1);
  await expect.poll(() => readLog(shop, '"lastViewed"')).toHaveLength(1);
});

test('the loads of the start run side by side, each address once', async ({ page, phone, shop }) => {
  const paths = [
    '/brands-service/',
    '/cities-service/',
    '/collections-service/',
    '/materials-service/',
    '/products-service/colors/',
    '/productsTypes/',
    '/promotions-service/active/',
    '/seasons-service/',
    '/sections-service/',
    '/sizesGridsManuals/',
    '/tags-service/',
    '/top-service/products/',
    '/user/wishes/',
    '/users/101/',
  ];
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  const answers = await Promise.all(paths.map((path) => holdAnswer(page, 'GET', new RegExp(`/api${path}\\?`))));
  await phone.open({ gallery: 'shop-data' });

  // All are asked before any is answered.
  await Promise.all(answers.map(({ isMade }) => isMade));
  await Promise.all(answers.map(({ deliver }) => deliver()));
  await expect(page.getByTestId('user')).toHaveText('101 Олена');
  const asked = (await shop.calls()).map(({ path }) => path).filter((path) => paths.includes(path));
  expect(asked.sort()).toEqual([...paths].sort());
});
