import { customer } from './support/checkout';
import { FavoritesPage, writeWishes } from './support/favorites';
import { pull } from './support/gestures';
import { ProductPage } from './support/product-page';
import { ProfileFormPage } from './support/profile-form';
import { expectScreen } from './support/screens';
import { SignInPage } from './support/sign-in';
import { expect, test as base } from './support/test';

const test = base.extend<{ favorites: FavoritesPage; product: ProductPage }>({
  favorites: ({ phone, shop }, use) => use(new FavoritesPage(phone, shop)),
  product: async ({ phone, shop }, use) => use(await new ProductPage(phone, shop).leaveOutRelated()),
});

const refusal = { envelope: { code: 500, status: 'error' } };
const HEART_FAILED = 'Не вийшло змінити статус товару, що сподобався';
const LOAD_FAILED = 'Виникла помилка при отриманні обраних';

/** Products from ten different sections, each with the name of its section's tab. */
const sections = [
  ['Футболки', 'plain'],
  ['Черевики', 'outlet'],
  ['Худі', 'only-zelvora'],
  ['Куртки', 'black-friday'],
  ['Кросівки для залу', 'last-piece'],
  ['Рюкзаки', 'one-size'],
  ["М'ячі", 'no-grid'],
  ['Сандалі', 'one-colour'],
  ['Термобілизна', 'no-pictures'],
  ['Штани для бігу', 'trash'],
] as const;

for (const [who, kept] of Object.entries({ 'a guest': {}, 'a customer': { PHPSESSID: 'seed-token-b' } }))
  test(`${who} finds liked products in the favourites, and can remove them`, async ({ favorites, product, page }) => {
    test.slow();
    await favorites.open(kept);
    await expect(favorites.empty).toContainText('Список обраних товарів порожній');
    await expect(favorites.pile).toHaveCount(0);
    await favorites.button('Перейти в каталог').click();
    await expectScreen(page, 'initialCatalogScreen');

    for (const slug of ['plain', 'view-360', 'sale']) {
      await product.phone.openLink(`/product/${slug}/`);
      await expectScreen(page, 'product', { unique: slug });
      await product.heart.click();
      await expect(product.heart).toBeChecked();
      await product.goBack();
    }
    await favorites.visit();
    await favorites.expectShown('Всі (3)', 'sale', 'view-360', 'plain');
    await expect(favorites.tabs).toHaveText(['Всі (3)', 'Кросівки (2)', 'Футболки (1)']);
    await expect(favorites.badge).toHaveText('3');
    await expect(favorites.pile).toBeVisible();

    await favorites.heart('plain').click();
    await favorites.expectShown(null, 'sale', 'view-360');
    await expect(favorites.badge).toHaveText('2');
    await favorites.heart('sale').click();
    await favorites.heart('view-360').click();
    await expect(favorites.empty).toBeVisible();
    await expect(favorites.pile).toBeVisible();
    await expect(favorites.badge).toHaveCount(0);
  });

test('a card stays in the favourites if its removal is refused or the connection is lost', async ({
  favorites,
  shop,
}) => {
  await favorites.like('sale', 'plain');
  await favorites.open(customer);
  for (const [slug, failure] of [
    ['sale', refusal],
    ['plain', { cut: true }],
  ] as const) {
    await shop.rule({ method: 'DELETE', path: '/user/wishes/', ...failure });
    await favorites.heart(slug).click();
    await expect(favorites.toast(HEART_FAILED)).toBeVisible();
    await favorites.toast(HEART_FAILED).click();
    await favorites.expectShown('Всі (2)', 'sale', 'plain');
    await expect(favorites.heart(slug)).toBeChecked();
  }
});

test('the visible page of favourites matches the selected tab, however the customer taps and swipes', async ({
  favorites,
  page,
}) => {
  test.slow();
  await favorites.like(...sections.map(([, slug]) => slug));
  await favorites.open(customer);
  await expect(favorites.tabs).toHaveText(['Всі (10)', ...sections.map(([name]) => `${name} (1)`)]);
  const expectPage = async (place: number) => {
    const [name, slug] = sections[place - 1]!;
    await favorites.expectShown(`${name} (1)`, slug);
  };
  // Like a fast customer, this doesn't wait until the pages have stopped moving after the previous tap.
  const tap = (place: number) => favorites.tabs.nth(place).evaluate((tab: HTMLElement) => tab.click());

  for (const taps of [[10], [1], [9, 2, 7, 3, 5]]) {
    for (const place of taps) {
      await tap(place);
      await page.waitForTimeout(100);
    }
    await expectPage(taps.at(-1)!);
  }
  const readDistance = async () => {
    const { x, width } = (await favorites.tabs.nth(5).boundingBox())!;
    return Math.abs(x + width / 2 - 180);
  };
  await expect.poll(readDistance, 'distance of the selected tab from the middle of the screen').toBeLessThan(2);

  await favorites.swipe('on');
  await expectPage(6);
  await favorites.swipe('back');
  await tap(8);
  await expectPage(8);

  await favorites.turnPicture('one-colour');
  await expectPage(8);
});

test('the selected section of the favourites stays open until its last card has been removed', async ({
  favorites,
}) => {
  await favorites.like('plain', 'no-section', 'sale', 'new', 'outlet');
  await favorites.open(customer);
  await expect(favorites.tabs).toHaveText(['Всі (5)', 'Футболки (1)', 'Кросівки (2)', 'Черевики (1)']);
  await favorites.tab('Кросівки').click();
  await favorites.expectShown('Кросівки (2)', 'sale', 'new');

  // The customer removes the shirt from the favourites in another browser.
  await favorites.like('no-section', 'sale', 'new', 'outlet');
  await favorites.returnToApp();
  await expect(favorites.tabs).toHaveText(['Всі (4)', 'Кросівки (2)', 'Черевики (1)']);
  await favorites.expectShown('Кросівки (2)', 'sale', 'new');

  await favorites.heart('sale').click();
  await favorites.expectShown('Кросівки (1)', 'new');
  await favorites.like('no-section', 'plain', 'new', 'outlet');
  await pull(favorites.list);
  await expect(favorites.tabs).toHaveText(['Всі (4)', 'Футболки (1)', 'Кросівки (1)', 'Черевики (1)']);
  await favorites.expectShown('Кросівки (1)', 'new');
  await favorites.heart('new').click();
  await favorites.expectShown('Всі (3)', 'no-section', 'plain', 'outlet');
});

test('if the favourites fail to load, the app says why, and the cards that are already shown stay', async ({
  favorites,
  shop,
}) => {
  const rule = { method: 'GET', path: '/user/wishes/', ...refusal };
  await favorites.like('sale', 'plain');
  await shop.rule(rule);
  await favorites.open(customer);
  await expect(favorites.page.getByTestId('load-failed')).toContainText(LOAD_FAILED);
  await expect(favorites.empty).toHaveCount(0);
  await shop.removeRules();
  await favorites.button('Оновити').click();
  await favorites.expectShown('Всі (2)', 'sale', 'plain');

  await shop.rule(rule);
  await pull(favorites.list);
  await expect(favorites.toast(LOAD_FAILED)).toBeVisible();
  await favorites.expectShown('Всі (2)', 'sale', 'plain');
});

test("at sign-in, a guest's favourites are added to the account, and after sign-out nobody else sees them", async ({
  favorites,
  phone,
  shop,
}) => {
  test.slow();
  const profile = new ProfileFormPage(phone, shop);
  const signIn = new SignInPage(phone, shop);
  await favorites.like('no-grid', 'sale');
  const withdrawn = { id: 999_999, size: '' };
  const wishes = JSON.parse(writeWishes('plain', 'sale')) as object[];
  await favorites.open({ wishes: JSON.stringify([withdrawn, ...wishes]), lastViewed: JSON.stringify([10_001]) });
  await favorites.expectShown('Всі (2)', 'plain', 'sale');
  await expect(favorites.pile).toBeVisible();
  await favorites.tab('Футболки').click();
  await favorites.expectShown('Футболки (1)', 'plain');
  for (const each of [favorites.proposal, favorites.pile]) await expect(each).toHaveCount(0);
  await favorites.tab('Всі').click();

  await favorites.proposal.getByRole('button').click();
  await signIn.signInByPhone();
  await favorites.expectShown('Всі (3)', 'plain', 'no-grid', 'sale');
  await expect(favorites.proposal).toHaveCount(0);

  const readSeen = await watchForOthers(favorites);
  await profile.signOut();
  await favorites.visit();
  await expect(favorites.empty).toBeVisible();
  await profile.visit();
  await signIn.google.click();
  await expect(profile.button('Отримати картку')).toBeVisible();
  await favorites.visit();
  await expect(favorites.empty).toBeVisible();
  expect(await readSeen()).toEqual([]);
});

/**
 * Records which cards are still visible in any frame after this customer's session has ended. Returns a function that
 * reads them.
 */
async function watchForOthers({ page }: FavoritesPage) {
  await page.evaluate(() => {
    const seen = new Set<string>();
    Object.assign(window, { seen });
    const session = localStorage.getItem('protected.PHPSESSID');
    const look = () => {
      const hasEnded = localStorage.getItem('protected.PHPSESSID') !== session;
      const cards = [...document.querySelectorAll('[data-testid=favorite-card]')];
      for (const card of cards) if (hasEnded && card.checkVisibility()) seen.add(card.textContent);
      requestAnimationFrame(look);
    };
    look();
  });
  return () => page.evaluate(() => [...(window as unknown as { seen: Set<string> }).seen]);
}
