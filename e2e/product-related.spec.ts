import type { Locator } from '@playwright/test';
import { readCart } from './support/cart';
import { holdAnswer } from './support/late-answer';
import { ProductPage } from './support/product-page';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';
import { holdToasts } from './support/toasts';

/** The parts of the product page that lead to other products. */
class Related extends ProductPage {
  get capsules() {
    return this.screen.getByTestId('capsules').getByTestId('capsule-product');
  }
  /** The places for the cards. A card itself is drawn only when the customer has scrolled near its place. */
  get collection() {
    return this.screen.getByTestId('product-collection').getByTestId('card-place');
  }
  get similar() {
    return this.screen.getByTestId('similar-products').getByTestId('card-place');
  }
  get upButton() {
    return this.screen.getByTestId('scroll-up-button');
  }
}

const test = base.extend<{ related: Related }>({
  related: ({ phone, shop }, use) => use(new Related(phone, shop)),
});

const CAPSULES = '/products-capsules/:unique/';
const COLLECTION = '/products-service/:unique/collection/';
const SIMILAR = '/search-service/similars/';

test('the customer can buy the product while all recommendations are still loading', async ({
  related,
  phone,
  page,
}) => {
  const answers = await Promise.all(
    [/products-capsules/, /collection\/\?/, /similars/].map((address) => holdAnswer(page, 'GET', address)),
  );
  await phone.open({ link: '/product/rich/' });
  await Promise.all(answers.map(({ isMade }) => isMade));
  await related.chooseSize('26');
  await related.button('Додати в кошик').click();
  await expect.poll(() => readCart(page)).toMatchObject([{ size: '26', amount: 1 }]);

  for (const answer of answers) await answer.deliver();
  for (const goods of [related.capsules, related.collection, related.similar]) await expect(goods).not.toHaveCount(0);
});

for (const route of ['product', 'productModal'] as const) {
  test(`capsules (outfits) and similar products lead from one "${route}" screen to the next, and back`, async ({
    related,
    phone,
    page,
  }) => {
    await related.change('plain', { capsules: ['ranok-bihuna'] });
    await phone.open({ gallery: 'product-cards' });
    if (route === 'productModal') await page.getByRole('button', { name: 'product-modal', exact: true }).click();
    await page.getByTestId('sample-plain').getByTestId('card-pictures').tap();
    await expectScreen(page, route, { unique: 'plain' });

    await related.capsules.first().click();
    await expectScreen(page, route, { unique: 'unisex', list: 'Список капсулы' });
    await related.similar.first().scrollIntoViewIfNeeded();
    await related.similar.first().getByRole('link').click();
    await expectScreen(page, route, { list: 'product-recommended-elastik' });

    await phone.pressBack();
    await expectScreen(page, route, { unique: 'unisex' });
    await phone.pressBack();
    await expectScreen(page, route, { unique: 'plain' });
  });
}

test('if a product has several capsules (outfits), they are numbered, and the product is marked in each', async ({
  related,
}) => {
  await related.open('capsules');
  await expect(related.screen.getByTestId('capsules')).toHaveText('Носіть разом1сет2сет');
  await expect(related.capsules).toHaveCount(8);
  await expect(related.capsules.getByTestId('check-badge')).toHaveCount(2);
});

for (const [name, path, toasts] of [
  ['capsules', CAPSULES, 0],
  ['collection', COLLECTION, 1],
  ['similar', SIMILAR, 0],
] as const) {
  test(`if "${name}" fails to load, the page shows everything else`, async ({ related, shop, page }) => {
    await holdToasts(page);
    await shop.rule({ path, envelope: { code: 500, status: 'error' } });
    await related.open('rich');
    for (const other of ['capsules', 'collection', 'similar'] as const) {
      if (other !== name) await expect(related[other]).not.toHaveCount(0);
    }
    await related.phone.waitForQuiet();
    await expect(related[name]).toHaveCount(0);
    await expect(related.toasts).toHaveCount(toasts);
    await related.chooseSize('26');
    await expect(related.button('Додати в кошик')).toBeEnabled();
  });
}

test('a collection that loads late moves no visible products, and appears when the customer scrolls up', async ({
  related,
  phone,
  page,
}) => {
  const late = await holdAnswer(page, 'GET', /collection\/\?/);
  await phone.open({ link: '/product/rich/' });
  const card = related.similar.first();
  await card.scrollIntoViewIfNeeded();
  await phone.waitForQuiet();
  const { y } = (await card.boundingBox())!;
  await late.deliver();
  await phone.letAppAct();
  expect(await card.boundingBox()).toMatchObject({ y });

  await related.scrollTo(0);
  await expect(related.collection).not.toHaveCount(0);
});

test('a long collection is shown in steps of twelve products', async ({ related }) => {
  await related.open('collection');
  for (const count of [12, 24]) {
    await expect(related.collection).toHaveCount(count);
    await related.button('Показати ще').click();
  }
  await expect(related.collection).toHaveCount(25);
  await expect(related.button('Показати ще')).toHaveCount(0);
});

test('a product opened from the collection is reported with an empty list name', async ({ related, page }) => {
  await related.open('collection');
  await related.collection.first().click();
  await expectScreen(page, 'product', { list: '' });
});

test('similar products are shown in two columns, even if the customer has chosen one column for lists', async ({
  related,
}) => {
  await related.open('rich', { catalogViewColumns: '1' });
  const second = related.similar.nth(1);
  await second.scrollIntoViewIfNeeded();
  expect(await second.getByTestId('product-card').boundingBox()).toMatchObject({ x: 185, width: 170 });
});

test('cards far down a product page load only when the customer scrolls near them, and nothing moves', async ({
  related,
  phone,
  page,
}) => {
  const asked = new Set<string>();
  page.on('request', (request) => asked.add(request.url()));
  await related.open('rich');
  await expect(related.similar).not.toHaveCount(0);
  await phone.waitForQuiet();
  const askedAtOnce = new Set(asked);
  const getLength = () => related.content.evaluate((node) => node.scrollHeight);
  const length = await getLength();

  const places = related.collection.or(related.similar);
  for (const place of await places.all()) {
    await place.scrollIntoViewIfNeeded();
    await expect(place.getByTestId('product-card')).toBeVisible();
  }
  const gaps = await places.evaluateAll((all) =>
    all.map((place) => place.clientHeight - place.firstElementChild!.clientHeight),
  );
  expect(new Set(gaps)).toEqual(new Set([8]));
  expect(await getLength()).toBe(length);

  // Only the cards on the screen draw a second picture, ready for a swipe.
  const getPictures = (place: Locator) =>
    place
      .getByTestId('card-pictures')
      .locator('img')
      .evaluateAll((all) => all.map((image) => image.getAttribute('src')!));
  const last = related.similar.last();
  await expect.poll(() => getPictures(last)).toHaveLength(2);
  expect(await getPictures(related.collection.first())).toHaveLength(1);
  expect((await getPictures(last)).filter((address) => askedAtOnce.has(address))).toEqual([]);
});

test('far down on a long page, a round button leads back to the top', async ({ related }) => {
  await related.open('rich');
  await expect(related.similar).not.toHaveCount(0);
  await expect(related.upButton).toBeDisabled();
  await related.scrollTo(1500);
  await related.upButton.click();
  await expect.poll(related.getOffset).toBeLessThan(2);
  await expect(related.upButton).toBeDisabled();
});
