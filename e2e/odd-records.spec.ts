import type { Rule } from '../shop-server/steering';
import { CartPage } from './support/cart';
import { ALL_GOODS, CatalogPage } from './support/catalog';
import { branchDraft, CheckoutPage, customer } from './support/checkout';
import { HomePage } from './support/home';
import { ProfilePage } from './support/profile';
import { expectScreen, findBadge, readLog } from './support/screens';
import { expect, test } from './support/test';
import { expectNoToast } from './support/toasts';

// In these checks, the server sends a record that the app can't read, because it has an unknown value or a null.

test.slow();

const first = { 0: null };
const start: Record<string, Rule['data']> = {
  '/configuration/buttons/': { infoLineData: { 1: { type: 'video' } }, ordersCancelReasons: first },
  '/products-service/colors/': { colors: { black: null } },
  '/user/wishes/': { favoriteProducts: first },
  ...Object.fromEntries(
    [
      '/banners/',
      '/brands-service/',
      '/catalogFilters/',
      '/cities-service/',
      '/collections-service/',
      '/materials-service/',
      '/notifications/',
      '/productsTypes/',
      '/promotions-service/active/',
      '/seasons-service/',
      '/sections-service/',
      '/sizesGridsManuals/',
      '/tags-service/',
      '/top-service/products/',
    ].map((path) => [path, first]),
  ),
};

test('if the server sends unreadable records when the app starts, only these records are missing', async ({
  phone,
  shop,
  page,
}) => {
  for (const [path, data] of Object.entries(start)) await shop.rule({ path, data });
  const home = new HomePage(phone, shop);
  await home.open(customer);

  await expect(home.banners.first()).toBeVisible();
  await expect(home.brands.getByTestId('brand')).toHaveCount(7);
  await expect(home.tiles).toHaveCount(12);
  await expect(home.strip).toContainText('Безкоштовна доставка');
  await expect(home.strip).not.toContainText('Сезонний розпродаж');
  await expect(findBadge(page, 'favorite')).toHaveText('5');
  await expectNoToast(home.toasts);

  for (const path of Object.keys(start)) await expect.poll(() => readLog(shop)).toContain(`{"url":"${path}`);
});

test('an unreadable product leaves no gap in a list, and the list still loads to its end', async ({ phone, shop }) => {
  const catalog = new CatalogPage(phone, shop);
  const goods = (await catalog.askShop()).slice(0, 12);
  const shown = goods.filter((_, place) => place !== 1);
  const products = await shop.read<{ id: number }[]>('products');
  await shop.write(
    'products',
    products.filter((product) => goods.some(({ id }) => id === product.id)),
  );
  await shop.rule({ path: '/top-service/products/', envelope: { data: [] } });
  await shop.rule({
    path: '/filters-service/',
    data: { products: { 1: { price: null } }, productsBrands: { 1: null } },
  });
  await shop.forgetCalls();

  await catalog.openList(ALL_GOODS);
  await catalog.expectCards(shown);
  await catalog.scrollToEnd();
  const { start, count } = await catalog.expectCards(shown, 0, shown.length);
  expect(start + count).toBe(shown.length);
  await catalog.waitForQuiet();
  expect(await catalog.readLimits()).toEqual([10, 20]);
});

test('delivery prices with an unknown carrier or payment type do not prevent an order by a known carrier', async ({
  phone,
  shop,
  page,
}) => {
  await shop.rule({
    path: '/cart-service/recalculate/',
    data: { deliveryCost: { 0: { deliveryService: 'drone' }, 1: { paidType: 'coins' } } },
  });
  const checkout = new CheckoutPage(phone, shop);
  await checkout.open({ draft: branchDraft });
  await checkout.submit.click();
  await expectScreen(page, 'successOrder');
});

test("if a line of the account's cart is unreadable, the other lines and the customer's record still load", async ({
  phone,
  shop,
}) => {
  const cart = new CartPage(phone, shop);
  await shop.rule({ method: 'GET', path: '/users/:userId/', data: { cart: { cartItems: { 0: { size: null } } } } });
  await cart.open([], customer);
  await cart.expectLines('1 080 грн', '1 шт');
  await cart.plus(0).click();
  await cart.expectLines('2 160 грн', '1 шт');
});

test('a cart line stays if its product is unreadable, and can be deleted', async ({ phone, shop }) => {
  const cart = new CartPage(phone, shop);
  const [line] = await cart.choose([['sale', '27', 2]]);
  await shop.rule({ path: '/products-service/', data: { products: { [line!.id]: { sex: null } } } });
  await cart.open([
    ['sale', '27', 2],
    ['plain', 'M', 1],
  ]);
  await cart.expectLines(line!.articul, '1 200 грн');
  await cart.plus(0).click();
  await cart.expectAmounts(3, 1);
  await expect(cart.summary).toContainText('10 200 грн');
  await cart.leave();
  await cart.visit();
  await cart.expectLines('9 000 грн', '1 200 грн');

  await cart.changeGood('sale', ({ sizes }) => ({ sizes: { ...sizes, 27: 0 } }));
  await cart.pull();
  await cart.expectLines('Товар відсутній', '1 200 грн');
  // The minus has turned into a delete button, which ignores taps at first.
  await expect(async () => {
    await cart.minus(0).click();
    await expect(cart.lines).toHaveCount(1, { timeout: 1000 });
  }).toPass();
  await cart.expectLines('1 200 грн');
  await cart.expectAmounts(1);
});

test('an unreadable order is left out of the list, but if it is the only order, an error is shown', async ({
  phone,
  shop,
  page,
}) => {
  const profile = new ProfilePage(phone, shop);
  await shop.rule({ path: '/orders-service/', data: { 0: { statusLevel: 6 } } });
  await profile.open();
  await expect(profile.orders).toHaveCount(5);
  await expect(profile.orders.first()).toContainText('№1013');

  const orders = await shop.read<{ id: number }[]>('orders');
  await shop.write('orders', orders.slice(0, 1));
  await profile.returnToApp();
  await expect(page.getByTestId('load-failed')).toContainText('Не вдалося отримати список замовлень');
  await expect(page.getByText('У вас немає активних замовлень')).toHaveCount(0);
});
