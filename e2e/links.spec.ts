import type { Phone } from './support/phone';
import { expectScreen, findTab, readLog, readScreen } from './support/screens';
import { expect, test } from './support/test';
import { holdToasts } from './support/toasts';

const PHONE = '+380501234567';
const list = { sections: ['krosivki'], genders: ['male'], city: 'kiev' };

/** A link, the route that it opens with its parameters, and where the back key leads from there. */
const links: [link: string, route: string, params: object | undefined, back: string][] = [
  [
    '{site}/ua/kiev/catalog/krosivki/male/colors-black,red/page-2/?sizes=27',
    'productList',
    { filterParams: { ...list, colors: ['black', 'red'], page: '2', sizes: ['27'] } },
    'initialCatalogScreen',
  ],
  ['/outlet/catalog/krosivki/male', 'productList', { filterParams: { ...list, outlet: true } }, 'initialCatalogScreen'],
  ['ua.zelvora://{host}/ru/brands/', 'brandsScreen', undefined, 'initialCatalogScreen'],
  ['{site}/lvov/search/?sq=zzz+qqq', 'searchScreen', { filterParams: { sq: 'zzz qqq' } }, 'main'],
  ['outlet', 'outlet', undefined, 'main'],
  ['ua.zelvora://product/sale/?pdt=ad', 'product', { unique: 'sale', pdt: 'ad' }, 'main'],
  ['{site}/ua/basket/?marker=7', 'basket', undefined, 'main'],
  ['/products/lastviewed/', 'favoritesScreen', undefined, 'main'],
  ['/ru/users/edit/', 'profile', { shouldOpenBarcode: true }, 'main'],
  [
    '/order/information/12/380501234567/',
    'order',
    { orderId: 12, phone: PHONE, launchAppOutsideFrom: 'notification' },
    'profile',
  ],
  [
    '{site}/ua/?paySuccess=true&orderId=12&phone=%2B380501234567',
    'paySuccess',
    { orderId: '12', phone: PHONE },
    'profile',
  ],
  ['{site}/pay-success/12/380501234567/', 'paySuccess', { orderId: 12, phone: PHONE }, 'main'],
  ['{site}/?appSupport', 'supportScreen', undefined, 'main'],
];

async function start(phone: Phone) {
  await phone.open();
  await expectScreen(phone.page, 'main');
}

const ways = {
  'launches the app': (phone: Phone, link: string) => phone.open({ link }),
  async 'arrives while the app is running'(phone: Phone, link: string) {
    await start(phone);
    await phone.openLink(link);
  },
  async 'comes with a push'(phone: Phone, link: string) {
    await holdToasts(phone.page);
    await start(phone);
    await phone.receivePush({ notification: { title: 'Новина' }, data: { url: link } });
    await phone.page.getByText('Новина').click();
  },
};

const fill = (link: string, site: string) => link.replace('{site}', site).replace('{host}', new URL(site).host);

for (const [way, deliver] of Object.entries(ways)) {
  test.describe(`a link that ${way}`, () => {
    for (const [link, route, params, back] of links) {
      const isPushedList = route === 'productList' && way === 'comes with a push';

      test(link, async ({ phone, shop, page }) => {
        await deliver(phone, fill(link, shop.url));
        await expectScreen(page, isPushedList ? 'productListFromNotification' : route, params);
        await phone.pressBack();
        await expectScreen(page, isPushedList ? 'profile' : back);
      });
    }

    test("a link that the app can't read can be opened in the browser", async ({ phone, shop, page }) => {
      await deliver(phone, '/ua/kievx/%%/');
      await page.getByRole('button', { name: 'ТАК' }).click();
      await expect.poll(() => phone.records('openAddress')).toMatchObject([{ data: `${shop.url}/ua/kievx/%%/` }]);
      await expectScreen(page, 'main');
    });
  });
}

test('a link to a foreign site changes nothing in the app, and opens no browser if the customer declines', async ({
  phone,
  shop,
  page,
}) => {
  await phone.open({ link: '/brands/' });
  await expectScreen(page, 'brandsScreen');
  const question = page.getByRole('alertdialog', { name: 'Ви хочете відкрити посилання в браузері?' });

  await phone.openLink(fill('https://stranger.test/{host}/basket/?productsForAdd[0][id]=1', shop.url));
  await question.getByRole('button', { name: 'НІ' }).click();
  await phone.openLink(fill('https://stranger.test/?to={site}/ua/&paySuccess=true&orderId=1', shop.url));
  await expect(question).toBeFocused();
  await phone.pressBack();
  await expect(question).toBeHidden();
  await phone.openLink(fill('javascript:alert(1)//{host}/product/sale/', shop.url));

  // Links open one after another, so once this link has opened, the links above would have opened too.
  await phone.openLink('/?appSupport');
  await expectScreen(page, 'supportScreen');
  const views = (await phone.records('analytics')).filter(({ name }) => name === 'logScreenView');
  expect(views).toMatchObject([
    { data: { screen_class: 'brandsScreen' } },
    { data: { screen_class: 'supportScreen' } },
  ]);
  expect(await phone.records('openAddress')).toEqual([]);
});

test("a link's query is sent to the shop, but can't replace the parameters that the app sets itself", async ({
  phone,
  shop,
  page,
}) => {
  await phone.open({ link: '/catalog/krosivki/male/?language=ru&version=0&token=t&limit[]=1&offset=9&utm=ad' });
  await expect(page.getByTestId('product-card').first()).toBeVisible();

  const [first] = await shop.calls('GET /filters-service/');
  expect(first?.query).toEqual({
    sections: ['krosivki'],
    genders: ['male'],
    utm: 'ad',
    language: 'ua',
    version: first?.headers.version,
    offset: '0',
    limit: '10',
  });
});

for (const [kind, section] of Object.entries({ 'half an emoji': 'а\ud83d', '100,000 letters': 'я'.repeat(100_000) })) {
  test(`a link with ${kind} fails like a link to an unknown section`, async ({ phone, shop, page }) => {
    await holdToasts(page);
    await start(phone);
    // Passed as JSON, because Playwright would otherwise repair the broken emoji on the way to the browser page.
    await page.evaluate(
      (link) => window.phone!.openLink(JSON.parse(link)),
      JSON.stringify(`/catalog/${section}/male/`),
    );

    await expect(page.getByRole('alert')).toContainText('Не вийшло отримати список товарів');
    await expectScreen(page, 'productList');
    await expect.poll(() => readLog(shop)).toContain('getCatalogProductsConstructor');
    expect((await readLog(shop)).length).toBeLessThan(10_000);
  });
}

test("if the phone can't check whether it has an app for a link, a dialog shows the error", async ({ phone, page }) => {
  await phone.open({ link: '/news/', answers: { openAddress: { error: 'No answer' } } });
  await expect(page.getByRole('alertdialog')).toContainText('Не вдалось перейти за посиланням');
});

test('a link to a list that is already open returns to it, and closes the screens that cover the tabs', async ({
  phone,
  page,
}) => {
  const open = async (link: string, route: string, params?: object) => {
    await phone.openLink(link);
    await expectScreen(page, route, params);
    return readScreen(page);
  };
  await start(phone);
  const men = await open('/catalog/krosivki/male/', 'productList');
  await open('/catalog/krosivki/female/', 'productList', { genders: ['female'] });
  await open('/product/sale/', 'product');
  expect(await open('/catalog/krosivki/male/', 'productList', { genders: ['male'] })).toEqual(men);
  await phone.pressBack();
  await expectScreen(page, 'initialCatalogScreen');

  await open('/outlet/', 'outlet');
  await findTab(page, 'cartTab').click();
  await open('/ua/kiev/', 'main');
});
