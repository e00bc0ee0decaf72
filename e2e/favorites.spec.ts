import { holdAnswer } from './support/late-answer';
import { ShopDataPage } from './support/shop-data';
import { expect, test as base } from './support/test';

const test = base.extend<{ data: ShopDataPage }>({ data: ({ phone }, use) => use(new ShopDataPage(phone)) });

const OF_CUSTOMER_A = 'new (23.5 24), sale, out-of-stock (26.5), capsules (any 25), no-grid, black-friday (L S)';
const HEART_FAILED = 'Не вийшло змінити статус товару, що сподобався';
const refusal = { code: 500, status: 'error' };

const visitors = [
  { who: 'a guest', stored: {}, method: 'GET', path: '/products-service/' },
  { who: 'a customer', stored: { PHPSESSID: 'seed-token-b' }, method: 'PUT', path: '/user/wishes/' },
];

for (const { who, stored, method, path } of visitors) {
  test.describe(who, () => {
    test.beforeEach(async ({ phone, data }) => {
      await phone.keep(stored);
      await data.open();
      await data.showSpecialGoods();
    });

    test('sees quick hearts fill at once, and all of them count', async ({ page, data }) => {
      const late = await holdAnswer(page, method, new RegExp(`${path}\\?`));
      for (const slug of ['sale', 'plain', 'last-piece', 'outlet']) {
        await data.heart(slug).click();
        await expect(data.heart(slug)).toBeChecked();
      }
      await late.deliver();
      await expect(data.fact('favourites')).toHaveText('outlet, last-piece (27), plain, sale');
      await data.heart('plain').click();
      await expect(data.fact('favourites count')).toHaveText('3');

      await data.open();
      await expect(data.fact('favourites')).toHaveText('outlet, last-piece (27), sale');
    });

    test('keeps the hearts that he taps while one hangs', async ({ page, data }) => {
      const hanging = await holdAnswer(page, method, new RegExp(`${path}\\?`));
      await data.heart('sale').click();
      await hanging.isMade;
      for (const slug of ['plain', 'last-piece', 'outlet']) await data.heart(slug).click();
      await expect(data.fact('favourites')).toHaveText('outlet, last-piece (27), plain');
      await expect(data.heart('sale')).toBeChecked();

      await data.open();
      await expect(data.fact('favourites')).toContainText('outlet, last-piece (27), plain');
    });

    for (const [failure, rule] of Object.entries({
      'is refused': { envelope: refusal },
      'finds no network': { cut: true },
    })) {
      test(`sees a heart go back that ${failure}`, async ({ shop, data }) => {
        await data.heart('plain').click();
        await expect(data.fact('favourites')).toHaveText('plain');
        await shop.rule({ method, path, ...rule });
        await data.heart('sale').click();

        await expect(data.toast(HEART_FAILED)).toBeVisible();
        await expect(data.heart('sale')).not.toBeChecked();
        await shop.removeRules();
        await data.open();
        await expect(data.fact('favourites')).toHaveText('plain');
      });
    }
  });
}

test('a like is reported with the price to pay, and its removal is not', async ({ phone, data }) => {
  await data.open();
  await data.showSpecialGoods();
  for (const [slug, favourites] of [
    ['plain', 'plain'],
    ['plain', '–'],
    ['sale', 'sale'],
  ] as const) {
    await data.heart(slug).click();
    await expect(data.fact('favourites')).toHaveText(favourites);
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

test("a guest's favourites outlive a refused merge and a sign-out, and reach the account once", async ({
  shop,
  data,
}) => {
  await data.open();
  await data.showSpecialGoods();
  for (const slug of ['plain', 'last-piece']) await data.heart(slug).click();
  await shop.rule({ method: 'PUT', path: '/user/wishes/', envelope: refusal });
  await data.press('Customer A');
  await expect(data.fact('favourites')).toHaveText(OF_CUSTOMER_A);
  await data.signOut();
  await expect(data.fact('favourites')).toHaveText('last-piece (27), plain');
  await data.press('Customer A');
  await expect(data.fact('favourites')).toHaveText(OF_CUSTOMER_A);

  await shop.removeRules();
  await shop.forgetCalls();
  await data.open();
  await expect(data.fact('favourites')).toHaveText(`last-piece (27), plain, ${OF_CUSTOMER_A}`);
  await data.open();
  expect(await shop.calls('PUT /user/wishes/')).toHaveLength(1);

  await data.signOut();
  await expect(data.fact('favourites')).toHaveText('–');
});

test('nothing of one customer is left for the next, though his answers come late', async ({ phone, page, data }) => {
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  const lateUser = await holdAnswer(page, 'GET', /\/users\/101\//);
  await data.open();
  await data.showSpecialGoods();
  await expect(data.heart('sale')).toBeChecked();
  const lateLoad = await holdAnswer(page, 'GET', /\/user\/wishes\//);
  const lateHeart = await holdAnswer(page, 'PUT', /\/user\/wishes\//);
  await data.press('Reload favourites');
  await data.heart('plain').click();
  const answers = [lateUser, lateLoad, lateHeart];
  await Promise.all(answers.map(({ isMade }) => isMade));

  await data.signOut();
  await data.press('Customer B');
  await expect(data.fact('user')).toHaveText('102');
  await expect(data.fact('favourites')).toHaveText('–');
  for (const answer of answers) await answer.deliver();

  await expect(data.fact('user')).toHaveText('102');
  await expect(data.fact('favourites count')).toHaveText('0');
  await expect(page.getByTestId('heart').and(page.getByRole('checkbox', { checked: true }))).toHaveCount(0);
});
