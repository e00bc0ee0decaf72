import type { Product } from '../shop-server/catalogue/product';
import { CatalogPage } from './support/catalog';
import { customer } from './support/checkout';
import { FavoritesPage, findName, writeWishes } from './support/favorites';
import { pull } from './support/gestures';
import { holdAnswer } from './support/late-answer';
import { CUSTOMER_B, ProfileFormPage } from './support/profile-form';
import { findBadge } from './support/screens';
import { SignInPage } from './support/sign-in';
import { expect, test as base } from './support/test';

/** A list of four products, each with a heart. */
class ShortList extends CatalogPage {
  heart = (slug: string) =>
    this.find('product-card')
      .filter({ hasText: findName(slug) })
      .getByTestId('heart');
}

const test = base.extend<{ favorites: FavoritesPage; list: ShortList; profile: ProfileFormPage; signIn: SignInPage }>({
  favorites: ({ phone, shop }, use) => use(new FavoritesPage(phone, shop)),
  list: async ({ phone, shop }, use) => {
    const products = await shop.read<Product[]>('products');
    const few = products.filter(({ unique }) => ['plain', 'sale', 'last-piece', 'outlet'].includes(unique));
    await shop.write('products', few);
    await use(new ShortList(phone, shop));
  },
  profile: ({ phone, shop }, use) => use(new ProfileFormPage(phone, shop)),
  signIn: ({ phone, shop }, use) => use(new SignInPage(phone, shop)),
});

const HEART_FAILED = 'Не вийшло змінити статус товару, що сподобався';
const refusal = { code: 500, status: 'error' };

const visitors = [
  { who: 'a guest', stored: {}, method: 'GET', path: '/products-service/' },
  { who: 'a customer', stored: CUSTOMER_B, method: 'PUT', path: '/user/wishes/' },
];

for (const { who, stored, method, path } of visitors) {
  test.describe(who, () => {
    test.beforeEach(async ({ phone, list }) => {
      await phone.keep(stored);
      await list.openList('/brand/');
    });

    test('a heart fills immediately, and quick taps on several hearts make all these products favourites', async ({
      page,
      list,
      favorites,
    }) => {
      const late = await holdAnswer(page, method, new RegExp(`${path}\\?`));
      for (const slug of ['sale', 'plain', 'last-piece', 'outlet']) {
        await list.heart(slug).click();
        await expect(list.heart(slug)).toBeChecked();
      }
      await late.deliver();
      await expect(favorites.badge).toHaveText('4');
      await list.heart('plain').click();
      await expect(favorites.badge).toHaveText('3');

      await favorites.visit();
      await favorites.expectShown('Всі (3)', 'outlet', 'last-piece', 'sale');
      await expect(favorites.card('last-piece')).toContainText('27см');
      await favorites.open();
      await favorites.expectShown('Всі (3)', 'outlet', 'last-piece', 'sale');
    });

    test('taps on other hearts count even while the request for an earlier heart hangs', async ({
      page,
      list,
      favorites,
    }) => {
      const hanging = await holdAnswer(page, method, new RegExp(`${path}\\?`));
      await list.heart('sale').click();
      await hanging.isMade;
      for (const slug of ['plain', 'last-piece', 'outlet']) await list.heart(slug).click();
      await expect(favorites.badge).toHaveText('3');
      await expect(list.heart('sale')).toBeChecked();

      await favorites.open();
      for (const slug of ['plain', 'last-piece', 'outlet']) await expect(favorites.card(slug)).toBeVisible();
    });

    for (const [failure, rule] of Object.entries({
      'the request is refused': { envelope: refusal },
      'the connection is lost': { cut: true },
    })) {
      test(`a heart becomes empty again if ${failure}`, async ({ shop, list, favorites }) => {
        await list.heart('plain').click();
        await expect(favorites.badge).toHaveText('1');
        await shop.rule({ method, path, ...rule });
        await list.heart('sale').click();

        await expect(favorites.toast(HEART_FAILED)).toBeVisible();
        await expect(list.heart('sale')).not.toBeChecked();
        await shop.removeRules();
        await favorites.open();
        await favorites.expectShown(null, 'plain');
      });
    }
  });
}

test('a like is reported to analytics with the price to pay, and its removal is not reported', async ({
  phone,
  list,
  favorites,
}) => {
  await list.openList('/brand/');
  for (const [slug, liked] of [
    ['plain', ['1']],
    ['plain', []],
    ['sale', ['1']],
  ] as const) {
    await list.heart(slug).click();
    await expect(favorites.badge).toHaveText(liked);
  }

  const likes = (await phone.records('analytics')).filter(({ name }) => name === 'logAddToWishlist');
  expect(likes.map((like) => like.data)).toMatchObject([
    {
      currency: 'UAH',
      value: 1200,
      items: [{ item_brand: 'klyvar', item_category: '152', item_name: 'Bazova', quantity: 1 }],
    },
    { value: 3000 },
  ]);
});

test("a guest's favourites survive a refused merge and a sign-out, and are later merged only once", async ({
  favorites,
  profile,
  signIn,
  shop,
}) => {
  test.slow();
  await favorites.like('no-grid', 'sale');
  await shop.rule({ method: 'PUT', path: '/user/wishes/', envelope: refusal });
  await favorites.open({ wishes: writeWishes('last-piece 27', 'plain') });
  const comeIn = async () => {
    await favorites.proposal.getByRole('button').click();
    await signIn.signInByPhone();
    await favorites.expectShown('Всі (2)', 'no-grid', 'sale');
  };
  await comeIn();
  await profile.signOut();
  await favorites.visit();
  await favorites.expectShown('Всі (2)', 'last-piece', 'plain');
  await comeIn();

  await shop.removeRules();
  await shop.forgetCalls();
  for (let start = 1; start <= 2; start++) {
    await favorites.open();
    await favorites.expectShown('Всі (4)', 'last-piece', 'plain', 'no-grid', 'sale');
  }
  expect(await shop.calls('PUT /user/wishes/')).toHaveLength(1);

  await profile.signOut();
  await favorites.visit();
  await expect(favorites.empty).toBeVisible();
});

test('the next customer sees no data of the previous one, even if answers for the previous one arrive late', async ({
  favorites,
  list,
  profile,
  signIn,
  phone,
  page,
}) => {
  test.slow();
  await favorites.like('sale', 'plain');
  await favorites.open(customer);
  await favorites.expectShown('Всі (2)', 'sale', 'plain');
  const answers = [
    await holdAnswer(page, 'GET', /\/user\/wishes\//),
    await holdAnswer(page, 'DELETE', /\/user\/wishes\//),
    await profile.holdRecord(),
  ];
  await pull(favorites.list);
  await favorites.heart('plain').click();
  await profile.signOut();
  await Promise.all(answers.map(({ isMade }) => isMade));

  await profile.visit();
  await signIn.google.click();
  await expect(profile.button('Отримати картку')).toBeVisible();
  for (const answer of answers) await answer.deliver();
  await phone.waitForQuiet();
  await expect(findBadge(page, 'favorite')).toHaveCount(0);
  await expect(page.getByText('Олена')).toHaveCount(0);
  await phone.openLink('/brand/');
  await list.expectGoods();
  await expect(list.heart('sale')).not.toBeChecked();
  await expect(list.heart('plain')).not.toBeChecked();
});
