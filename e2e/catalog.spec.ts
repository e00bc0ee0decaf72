import type { Locator, Page } from '@playwright/test';
import type { Brand } from '../source/catalog-data/brands/brand.schema';
import type { Section } from '../source/catalog-data/sections/section.schema';
import { CatalogPage } from './support/catalog';
import { HomePage } from './support/home';
import { holdAnswer } from './support/late-answer';
import { openList } from './support/list-routes';
import { expectScreen, findTab } from './support/screens';
import { expect, test as base } from './support/test';

const test = base.extend<{ catalog: CatalogPage }>({
  catalog: ({ phone, shop }, use) => use(new CatalogPage(phone, shop)),
});
test.slow();

const recommended = { orderBy: 'recommended' };
type Walk = [taps: string[], title: string, selection: Record<string, string>];

const walks: [language: string, tab: string, gender: string, Walk[]][] = [
  [
    'ua',
    'Чоловікам',
    'male',
    [
      [['Всі чоловічі товари'], 'Чоловікам', {}],
      [['Новинки'], 'Новинки чоловікам', { newArrivals: '1', ...recommended }],
      [['Взуття', 'Все чоловіче взуття'], 'Взуття чоловікам', { sections: 'obuv', ...recommended }],
      [['Одяг', 'Термобілизна'], 'Термобілизна чоловікам', { sections: 'termo', ...recommended }],
    ],
  ],
  [
    'ru',
    'Женщинам',
    'female',
    [
      [['Аутлет'], 'Аутлет женщинам', { outlet: '1', ...recommended }],
      [['Одежда', 'Вся женская одежда'], 'Одежда женщинам', { sections: 'Two', ...recommended }],
      [['Бренды', 'Ostrella'], 'Ostrella женщинам', { brands: 'ostrella' }],
    ],
  ],
  ['ua', 'Дітям', 'child', [[['Аксесуари', 'Шапки'], 'Шапки дітям', { sections: 'shapky', ...recommended }]]],
];

for (const [language, tab, genders, ways] of walks) {
  test(`the catalogue menu for "${tab}" opens the right lists, and the back button returns step by step`, async ({
    phone,
    page,
    catalog,
  }) => {
    await phone.keep({ language });
    await catalog.open();
    await catalog.chooseGender(tab);

    for (const [taps, title, selection] of ways) {
      for (const tap of taps) await catalog.press(tap);
      await catalog.expectTitle(title);
      await catalog.waitForQuiet();
      await catalog.expectSelection({ genders, ...selection });
      for (let step = 0; step < taps.length; step++) await catalog.goBack();
      await expectScreen(page, 'initialCatalogScreen');
    }
  });
}

const lateAnswers = {
  'the sections': [/\/sections-service\//, 'Бренди'],
  'the settings': [/\/configuration\/buttons\//, 'Новинки'],
} as const;
for (const order of [['the sections', 'the settings'] as const, ['the settings', 'the sections'] as const])
  test(`the catalogue menu works at once, and does not move as ${order.join(' and then ')} load`, async ({
    page,
    catalog,
  }) => {
    const answers = [];
    for (const name of order) {
      const [address, row] = lateAnswers[name];
      answers.push({ row, answer: await holdAnswer(page, 'GET', address) });
    }
    const readPlaces = () =>
      page
        .getByTestId('screen-initialCatalogScreen')
        .getByRole('button')
        .or(catalog.find('sale-set'))
        .evaluateAll((all) =>
          Object.fromEntries(all.map((each) => [each.ariaLabel ?? each.textContent, each.getBoundingClientRect().top])),
        );
    await catalog.open();
    await catalog.press('Всі чоловічі товари');
    await catalog.expectTitle('Чоловікам');
    await catalog.goBack();

    for (const { row, answer } of answers) {
      const places = await readPlaces();
      await answer.deliver();
      await expect(catalog.button(row)).toBeVisible();
      expect(await readPlaces()).toMatchObject(places);
    }
    for (const name of ['Новинки', 'Взуття', 'Аутлет', 'Бренди']) await expect(catalog.button(name)).toBeVisible();
    await expect(catalog.find('sale-set').first()).toBeVisible();
  });

test('without its sections, the catalogue menu still leads to the outlet and the brands', async ({
  catalog,
  page,
  shop,
}) => {
  await shop.rule({ path: '/sections-service/', cut: true });
  await catalog.open();
  const failure = catalog.find('load-failed').first();
  await expect(failure).toContainText('зʼєднання з інтернетом відсутнє');
  const readTop = async (row: Locator) => (await row.boundingBox())!.y;
  expect(await readTop(catalog.button('Аутлет'))).toBeGreaterThan(await readTop(failure));
  await catalog.press('Бренди');
  await expectScreen(page, 'brandsScreen');
});

test('every section and brand of the shop is offered under each gender that it is for', async ({ shop, catalog }) => {
  const ask = async (path: string) => (await (await fetch(`${shop.url}/api${path}?language=ua`)).json()).data;
  const sections: Section[] = await ask('/sections-service/');
  const brands: Brand[] = await ask('/brands-service/');
  const getTitle = ({ plural, name }: Section) => plural || name;
  await catalog.open();

  for (const [tab, gender] of [
    ['Чоловікам', 'male'],
    ['Жінкам', 'female'],
    ['Дітям', 'child'],
  ] as const) {
    const fitting = sections.filter((each) => each.gender[gender] || (gender !== 'child' && each.gender.unisex));
    const kinds = fitting.filter(({ level }) => level === 1);
    expect(kinds).not.toEqual([]);
    await catalog.chooseGender(tab);
    for (const kind of kinds) {
      await catalog.press(getTitle(kind));
      for (const section of fitting.filter(({ parentId }) => parentId === kind.id)) {
        await expect(catalog.button(getTitle(section))).toBeVisible();
      }
      await catalog.goBack();
    }

    await catalog.press('Бренди');
    const readBrands = () => catalog.find('brand').evaluateAll((cells) => cells.map((cell) => cell.ariaLabel));
    const names = brands.filter((each) => each.gender[gender] || each.gender.unisex).map(({ name }) => name);
    await expect.poll(readBrands).toEqual(names);
    await catalog.goBack();
  }
});

test('the tiles below the catalogue menu match the selected gender and the open section', async ({
  phone,
  shop,
  page,
  catalog,
}) => {
  const sample = { saleBlockFormat: '752-468', path: '/' } as const;
  await new HomePage(phone, shop).writeTiles([
    { ...sample, name: 'Чоловіче взуття', genders: ['male'], sections: ['obuv'] },
    { ...sample, name: 'Одяг для всіх', genders: ['all'], sections: ['Two'] },
    { ...sample, name: 'Взуття для всіх', genders: ['all'], sections: ['obuv'] },
    { ...sample, name: 'Жіноче взуття', genders: ['female', 'all'], sections: ['obuv'] },
  ]);
  await catalog.open();
  const tiles = catalog.find('sale-set');
  const expectTiles = (...names: string[]) =>
    expect.poll(() => tiles.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel))).toEqual(names);
  await expectTiles('Чоловіче взуття', 'Одяг для всіх', 'Взуття для всіх', 'Жіноче взуття');

  await shop.forgetCalls();
  await catalog.chooseGender('Жінкам');
  await expectTiles('Жіноче взуття', 'Одяг для всіх', 'Взуття для всіх');
  await phone.waitForQuiet();
  expect(await shop.calls('GET /catalogFilters/')).toEqual([]);

  await catalog.press('Взуття');
  await expectTiles('Жіноче взуття', 'Взуття для всіх');
  await tiles.first().tap();
  await expectScreen(page, 'main');
});

test('a unisex section is not offered to children, but a unisex brand is', async ({ phone, shop, catalog }) => {
  const gender = { male: false, female: false, child: false, unisex: true };
  const flag = <Item extends Section | Brand>(items: Item[], ...uniques: string[]) =>
    items.map((item) => (uniques.includes(item.unique) ? { ...item, gender } : item));
  await shop.write('sections', flag(await shop.read<Section[]>('sections'), 'Two', 'cherevyky'));
  await shop.write('brands', flag(await shop.read<Brand[]>('brands'), 'drivako'));
  await catalog.open();

  for (const [tab, count] of [
    ['Жінкам', 1],
    ['Дітям', 0],
  ] as const) {
    await catalog.chooseGender(tab);
    await expect(catalog.button('Взуття')).toBeInViewport({ ratio: 0.9 });
    await expect(catalog.button('Одяг')).toHaveCount(count);
    await catalog.press('Взуття');
    await expect(catalog.button('Кросівки')).toBeVisible();
    await expect(catalog.button('Черевики')).toHaveCount(count);
    await catalog.goBack();
    await catalog.press('Бренди');
    await expect(catalog.button('Drivako')).toBeVisible();
    await expect(catalog.button('Ostrella')).toHaveCount(count);
    await catalog.goBack();
  }

  await phone.openLink('/brands/');
  await expect(catalog.find('brand')).toHaveCount(8);
  await catalog.press('Ostrella');
  await catalog.expectTitle('Ostrella');
  await catalog.expectSelection({ brands: 'ostrella' });
});

test('the search covers the whole catalogue, whatever the gender', async ({ page, catalog }) => {
  await catalog.open();
  await catalog.chooseGender('Дітям');
  await catalog.press('Я шукаю...');
  await expectScreen(page, 'searchScreenFromCatalog', {
    headerTitle: 'Пошук',
    filterParams: { sections: 'sections-all', genders: 'genders-all' },
  });
});

test('a link opens a list with all its filters, whether it starts the app or arrives later', async ({
  phone,
  page,
  catalog,
}) => {
  await catalog.openList(
    '/ua/lvov/catalog/krosivki,cherevyky/male/brands-klyvar,murvento/?sizes=27&price_from=500&price_to=9000&order=-price',
  );
  await catalog.expectSelection({
    sections: 'krosivki,cherevyky',
    genders: 'male',
    brands: 'klyvar,murvento',
    sizes: '27',
    price_min: '500',
    price_max: '9000',
    orderBy: '-price',
  });
  await expect(findTab(page, 'catalogTab')).toHaveAttribute('aria-selected', 'true');
  await expect(catalog.find('filters-count')).toHaveText('8');
  await expect(catalog.find('quick-nav').getByRole('button')).toHaveCount(0);

  await catalog.button(/^Фільтри/).click();
  await expectScreen(page, 'filtersModal', { targetScreen: 'productList', filterParams: { sizes: ['27'] } });
  await expect(catalog.find('filter-chip')).toHaveCount(8);
  await phone.pressBack();
  await expectScreen(page, 'productList');
  await catalog.goBack();
  await expectScreen(page, 'initialCatalogScreen');

  await findTab(page, 'cartTab').click();
  await phone.openLink('/ru/catalog/kurtky/female/');
  await catalog.expectTitle('Куртки');
  await catalog.expectSelection({ sections: 'kurtky', genders: 'female' });
  await catalog.goBack();
  await expectScreen(page, 'initialCatalogScreen');
});

test('the quick links above a list of products open narrower lists and sibling sections', async ({ page, catalog }) => {
  await catalog.openList('/brand/');
  await catalog.expectTitle('Каталог');
  await expect(catalog.find('filters-count')).toHaveCount(0);
  await catalog.press('Жінкам');
  await catalog.expectTitle('Жінкам');

  for (const name of ['Кросівки', 'Черевики', 'Кросівки', 'Черевики', 'Кросівки']) {
    const count = (await catalog.chip(name).innerText()).match(/\d+/)![0];
    await catalog.chip(name).click();
    await catalog.expectTitle(name);
    await expect(catalog.find('products-count')).toHaveText(new RegExp(`^${count} `));
    await expect(catalog.chip(name)).toHaveAttribute('aria-current', 'true');
  }

  await catalog.goBack();
  await catalog.expectTitle('Жінкам');
  await catalog.goBack();
  await catalog.press('Аутлет');
  await catalog.expectTitle('Аутлет');
  await catalog.press('Чоловікам');
  await catalog.expectTitle('Аутлет чоловікам');
  await catalog.press('ВЗУТТЯ');
  await expectScreen(page, 'productList', { filterParams: { sections: ['obuv'] } });
  await catalog.expectTitle('Аутлет чоловікам');
  await expect
    .poll(async () => (await catalog.readRequests()).map(({ selection }) => selection))
    .toContainEqual({ sections: 'obuv', genders: 'male', outlet: '1', ...recommended });
});

test('a quick link opens a new screen, even if the same list is already in the back stack', async ({
  phone,
  page,
  catalog,
}) => {
  await catalog.open();
  await catalog.press('Всі чоловічі товари');
  await catalog.expectTitle('Чоловікам');
  await phone.openLink('/brand/');
  await catalog.press('Чоловікам');
  for (const title of ['Чоловікам', 'Каталог', 'Чоловікам']) {
    await catalog.expectTitle(title);
    await catalog.goBack();
  }
  await expectScreen(page, 'initialCatalogScreen');
});

/** Checks that the list is in the catalogue tab, directly above the tab's first screen. */
async function expectInTab(page: Page, catalog: CatalogPage) {
  await expectScreen(page, 'productList');
  await expect(findTab(page, 'catalogTab')).toHaveAttribute('aria-selected', 'true');
  await catalog.goBack();
  await expectScreen(page, 'initialCatalogScreen');
}

for (const route of ['productListFromBasket', 'productListRootScreen', 'productListFromHost'] as const) {
  test(`a quick link on the screen ${route} opens its list in the catalogue tab`, async ({
    phone,
    shop,
    page,
    catalog,
  }) => {
    await openList(route, phone, shop);
    await catalog.expectGoods();
    await expect(catalog.find('search-button')).toHaveCount(0);
    await catalog.find('section-chip').and(page.locator(':not([aria-current=true])')).first().click();
    await expectInTab(page, catalog);
  });
}

test('a quick link in a list opened by a notification leads to the catalogue tab', async ({ phone, page, catalog }) => {
  await phone.open({ press: { notification: {}, data: { url: '/brand/' } } });
  await expectScreen(page, 'productListFromNotification');
  await catalog.press('Дітям');
  await catalog.expectTitle('Дітям');
  await expectInTab(page, catalog);
});

test('after a link to a list, the back arrow leads to the screen that the link names', async ({
  phone,
  page,
  catalog,
}) => {
  await catalog.open();
  for (const [prevScreen, route] of [
    ['basket', 'basket'],
    ['favoritesScreen', 'favoritesScreen'],
    ['indexTab', 'main'],
  ] as const) {
    await phone.openLink(`/catalog/kurtky/male/?prevScreen=${prevScreen}`);
    await expectScreen(page, 'productList', { prevScreen });
    await catalog.goBack();
    await expectScreen(page, route);
  }
});
