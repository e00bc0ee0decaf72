import type { Page } from '@playwright/test';
import { CatalogPage } from './support/catalog';
import { fling } from './support/gestures';
import { openList } from './support/list-routes';
import { ProductPage } from './support/product-page';
import { expectScreen, readRouteParams } from './support/screens';
import { expect, test } from './support/test';

const GALLERY = { gallery: 'product-piles' };
const TOP_PATH = '/top-service/products/';

// The UI kit's gallery shows piles of eight, three, two and one product card, and then a pile of best sellers.
const getPile = (page: Page, place: number) => page.getByTestId('product-pile').nth(place);
const getSlider = (page: Page) => page.getByTestId('product-slider');
const getSlide = (page: Page, text: string) => page.getByTestId('slider-card').filter({ hasText: text });
const expectSlide = (page: Page, text: string) => expect(getSlide(page, text)).toBeInViewport({ ratio: 1 });

test.describe('in the gallery', () => {
  test.beforeEach(async ({ phone, page }) => {
    await phone.open(GALLERY);
    await expect(page.getByTestId('product-pile')).toHaveCount(5);
  });

  test('the slider keeps its card during a visit to a product, but starts at the first card when reopened', async ({
    phone,
    page,
  }) => {
    await getPile(page, 0).tap();
    await expect(getSlider(page).getByText('ЩЕ РАЗ')).toBeVisible();
    await expectSlide(page, 'Ranok');
    await expect(page.getByTestId('slider-previous')).toBeDisabled();

    await fling(getSlide(page, 'Ranok'), { x: -150 });
    await expectSlide(page, 'Vihola');
    await page.getByTestId('slider-next').tap();
    await expectSlide(page, 'Hurtovyna');
    await getSlide(page, 'Hurtovyna').getByRole('button', { name: 'Замовити собі' }).tap();
    const params = await readRouteParams(page, 'product');
    expect(params).toMatchObject({ unique: 'black-friday', list: 'Недавно пересмотренные и выбранные товары' });
    expect(params).not.toHaveProperty('displayOption');
    await expect(getSlider(page)).toHaveCount(0);

    await phone.pressBack();
    await expectSlide(page, 'Hurtovyna');
    await page.getByTestId('slider-previous').tap();
    await expectSlide(page, 'Vihola');

    await page.getByTestId('slider-close').tap();
    await getPile(page, 0).tap();
    await expectSlide(page, 'Ranok');
  });

  for (const [name, x, y] of [
    ['above the card', 180, 60],
    ['beside the card', 6, 370],
  ] as const) {
    test(`a tap ${name} closes the slider, but a tap on its label or on a disabled arrow does not`, async ({
      page,
    }) => {
      await getPile(page, 0).tap();
      await getSlider(page).getByText('ЩЕ РАЗ').tap();
      await page.getByTestId('slider-previous').tap({ position: { x: 25, y: 6 }, force: true });
      await page.getByTestId('slider-next').tap();
      await expectSlide(page, 'Vihola');

      await page.touchscreen.tap(x, y);
      await expect(getSlider(page)).toHaveCount(0);
    });
  }

  test('the last card of the slider leads to the catalogue', async ({ page }) => {
    await getPile(page, 3).tap();
    await expect(page.getByTestId('slider-card').getByText('Немає в наявності')).toHaveCount(2);
    await page.getByTestId('slider-next').tap();
    await expect(page.getByText('Ви переглянули')).toBeInViewport({ ratio: 1 });
    await expect(page.getByTestId('slider-next')).toBeDisabled();

    await page.getByRole('button', { name: 'В каталог' }).tap();
    await expect(page.getByRole('tab', { name: 'Каталог' })).toHaveAttribute('aria-selected', 'true');
    await expect(getSlider(page)).toHaveCount(0);
  });

  test('a tap on a heart changes all hearts of that product, in the slider and in piles, and opens nothing', async ({
    page,
  }) => {
    const front = getPile(page, 1).getByTestId('heart').first();
    const buried = getPile(page, 0).getByTestId('heart').nth(2);
    await front.tap();
    await expect(buried).toBeChecked();
    await expect(getSlider(page)).toHaveCount(0);

    await getPile(page, 1).tap();
    const heart = getSlide(page, 'Hurtovyna').getByTestId('heart');
    await expect(heart).toBeChecked();
    await expect(async () => {
      // A heart ignores taps until the previous tap has been saved.
      await heart.tap();
      await expect(front).not.toBeChecked({ timeout: 2000 });
    }).toPass();
    await expect(buried).not.toBeChecked();
    await expectScreen(page, 'gallery');
  });

  test('a pile of cards draws only four of them, but reports all products to analytics at each visit', async ({
    phone,
    page,
  }) => {
    type Report = { item_list_name: string; items: { item_brand: string }[] };
    const getReports = async () =>
      (await phone.records('analytics'))
        .filter(({ name }) => name === 'logViewItemList')
        .map(({ data }) => data as Report)
        .filter(({ item_list_name, items }) => item_list_name.startsWith('Недавно') && items.length === 8)
        .filter(({ items }) => items.every(({ item_brand }) => item_brand));

    await expect(getPile(page, 0).getByTestId('pile-card')).toHaveCount(4);
    await expect.poll(getReports).toHaveLength(1);

    await page.getByRole('button', { name: 'Breathe' }).tap();
    await getPile(page, 0).tap();
    await getSlide(page, 'Ranok').tap();
    await expectScreen(page, 'product');
    expect(await getReports()).toHaveLength(1);
    await phone.pressBack();
    await expect.poll(getReports).toHaveLength(2);
  });

  test('a pile of cards moves up or down each time its parent component triggers a move', async ({ page }) => {
    const label = page.getByTestId('pile-label').first();
    await expect(label).toHaveCSS('transform', /, -10\)$/);
    await page.getByRole('button', { name: 'Breathe' }).tap();
    await expect(label).toHaveCSS('transform', /, -20\)$/);
    await page.getByRole('button', { name: 'Breathe' }).tap();
    await expect(label).toHaveCSS('transform', /, -10\)$/);
  });
});

test('the slider is shown only over the list that opened it, and the back key closes the slider first', async ({
  phone,
  page,
}) => {
  const pile = page.getByTestId('product-pile').filter({ visible: true });
  await phone.open({ link: '/brand/klyvar/' });
  await pile.tap();
  await expect(getSlider(page).getByText('ХІТИ')).toBeVisible();
  await page.getByTestId('slider-next').tap();
  await expect(page.getByTestId('slider-previous')).toBeEnabled();

  await phone.openLink('/brand/vaskiro/');
  await expect(getSlider(page)).toHaveCount(0);
  await expect(page.getByTestId('product-title').filter({ visible: true }).first()).toContainText('Vaskiro');

  await phone.pressBack();
  await expect(page.getByTestId('slider-previous')).toBeEnabled();

  await phone.pressBack();
  await expect(getSlider(page)).toHaveCount(0);
  await expect(page.getByTestId('product-title').filter({ visible: true }).first()).toContainText('Klyvar');
  await pile.tap();
  await expect(page.getByTestId('slider-previous')).toBeDisabled();
});

test('a best seller opened from its card shows its other colours, even though the card has no data on them', async ({
  phone,
  shop,
  page,
}) => {
  await phone.open({ link: '/brand/klyvar/' });
  await page.getByTestId('product-pile').filter({ visible: true }).tap();
  await page.getByRole('button', { name: 'Замовити собі' }).first().tap();
  await expectScreen(page, 'product');
  await expect(new ProductPage(phone, shop).colors).toHaveCount(3);
});

test.describe("the slider's last card", () => {
  test.beforeEach(async ({ shop }) => {
    const { data } = await (await fetch(`${shop.url}/api${TOP_PATH}`)).json();
    await shop.rule({ path: TOP_PATH, envelope: { data: data.slice(0, 1) } });
  });

  async function leaveByLastCard(page: Page) {
    await page.getByTestId('product-pile').filter({ visible: true }).tap();
    const arrow = page.getByTestId('slider-next');
    // The arrow may be where the pile has just been tapped. The app then takes the first tap on the arrow for the
    // second half of a double tap.
    await expect(async () => {
      if (await arrow.isEnabled()) await arrow.tap({ timeout: 1000 });
      await expect(page.getByText('Ви переглянули')).toBeInViewport({ ratio: 1, timeout: 2000 });
    }).toPass();
    await page.getByRole('button', { name: 'В каталог' }).tap();
    await expect(getSlider(page)).toHaveCount(0);
  }

  test("in the catalogue tab, the catalogue button on the slider's last card only closes the slider", async ({
    phone,
    page,
  }) => {
    await phone.open({ link: '/brand/klyvar/' });
    await leaveByLastCard(page);
    await expectScreen(page, 'productList', { filterParams: { brands: ['klyvar'] } });
  });

  for (const route of ['productListRootScreen', 'productListFromHost', 'productListFromBasket'] as const) {
    test(`the catalogue button on the slider's last card leads from ${route} to all products`, async ({
      phone,
      shop,
      page,
    }) => {
      await openList(route, phone, shop);
      await leaveByLastCard(page);
      await expectScreen(page, 'productList', {
        headerTitle: 'Каталог',
        filterParams: { sections: 'sections-all', genders: 'genders-all' },
      });
      await phone.pressBack();
      await expectScreen(page, 'initialCatalogScreen');
    });
  }
});

test("a tap on a card's heart also changes the heart of the same product in a pile of cards", async ({
  phone,
  shop,
}) => {
  const { data } = await (await fetch(`${shop.url}/api/filters-service/?offset=0&limit=1`)).json();
  await phone.keep({ PHPSESSID: 'seed-token-b', lastViewed: `[${data.products[0].id}]` });
  const list = new CatalogPage(phone, shop);
  await list.openList();
  const inPile = list.find('last-viewed-row').getByTestId('heart');
  await expect(inPile).not.toBeChecked();
  await list.find('product-card').first().getByTestId('heart').tap();
  await expect(inPile).toBeChecked();
});
