import { line, readCart, writeCart } from './support/cart';
import { CatalogPage } from './support/catalog';
import { holdAnswer } from './support/late-answer';
import { ProfileFormPage } from './support/profile-form';
import { findBadge, readLog } from './support/screens';
import { SignInPage } from './support/sign-in';
import { expect, test } from './support/test';
import { expectNoToast } from './support/toasts';

test("the account's cart replaces the one on the phone, unless the account's cart is empty", async ({
  phone,
  page,
}) => {
  await phone.keep({ PHPSESSID: 'seed-token-b', cart: writeCart([line(1, 7)]) });
  const user = await holdAnswer(page, 'GET', /\/users\/102\//);
  await phone.open();
  await user.deliver();
  await expect(findBadge(page, 'cartTab')).toHaveText('7');

  await phone.keep({ PHPSESSID: 'seed-token-a' });
  await phone.open();
  await expect(findBadge(page, 'cartTab')).toHaveText('4');
  await expect.poll(() => readCart(page)).toHaveLength(3);
});

test('the tab badges belong to the current customer, even if the record of the previous one loads late', async ({
  phone,
  shop,
  page,
}) => {
  const profile = new ProfileFormPage(phone, shop);
  const badges = page.getByTestId('tab-badge');
  await shop.write('carts', { ...(await shop.read<object>('carts')), 102: [line(2, 9)] });
  await profile.open();
  await expect(badges).toHaveText(['6', '4', '2']);

  const lateUser = await profile.holdRecord();
  await profile.signOut();
  await lateUser.isMade;
  await expect(badges).toHaveCount(0);
  await profile.visit();
  await new SignInPage(phone, shop).google.click();
  await expect(badges).toHaveText(['9']);
  await lateUser.deliver();
  await expect(badges).toHaveText(['9']);

  await expect.poll(() => shop.calls('GET /configuration/version/')).toHaveLength(3);
});

test('favourites that fail to load at the start are only reported to the log', async ({ phone, shop, page }) => {
  await shop.rule({ path: '/user/wishes/', cut: true });
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  await phone.open();
  await expect.poll(() => readLog(shop)).toContain('getFavorites');
  await expect(findBadge(page, 'cartTab')).toHaveText('4');
  await expectNoToast(page.getByRole('alert'));
});

for (const [gender, shown] of [
  ['female', 'ж'],
  [null, 'м'],
] as const) {
  test(`after the session of a customer with gender ${gender}, the gender selected in the catalogue is "${shown}"`, async ({
    phone,
    shop,
    page,
  }) => {
    await shop.rule({ path: '/users/:userId/', data: { gender } });
    await phone.keep({ PHPSESSID: 'seed-token-a' });
    await phone.open();
    await expect(findBadge(page, 'cartTab')).toHaveText('4');

    // As soon as the session has ended, the app reports the gender selected in the catalogue to the marketing service.
    await phone.endSession();
    await expect
      .poll(async () => (await phone.records('marketing')).at(-1)?.data)
      .toMatchObject({ fields: [{ value: shown }] });
  });
}

test("a gender tapped in the catalogue stays selected when the customer's record loads with another gender", async ({
  phone,
  shop,
  page,
}) => {
  const catalog = new CatalogPage(phone, shop);
  await shop.rule({ path: '/users/:userId/', data: { gender: 'female' } });
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  for (const tab of ['Дітям', 'Чоловікам']) {
    const user = await holdAnswer(page, 'GET', /\/users\/101\//);
    await catalog.open();
    await catalog.chooseGender(tab);
    await user.deliver();
    await expect(findBadge(page, 'cartTab')).toHaveText('4');
    await phone.letAppAct();
    await expect(page.getByRole('tab', { name: tab })).toHaveAttribute('aria-selected', 'true');
  }
});
