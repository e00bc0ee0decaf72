/*
 * Follows a customer on the product page from choosing a size to what the main button then does:
 * add to the cart, open the cart, subscribe to a sold-out size or show similar models. Which of
 * these is offered depends on the product, the selected size, the cart and who is signed in. Tests
 * that change server data or keep a session do so before the product opens. Results are read from
 * the screen, the route parameters, the shop's stored data and the phone's analytics records.
 */
import { ProductPage } from './support/product-page';
import { expectScreen, readRouteParams } from './support/screens';
import { expect, test as base } from './support/test';
import { expectNoToast, holdToasts } from './support/toasts';

const test = base.extend<{ product: ProductPage }>({
  // The call is awaited before the page object is handed over, so its setup is finished when the
  // test body starts.
  product: async ({ phone, shop }, use) => use(await new ProductPage(phone, shop).leaveOutRelated()),
});

/**
 * Tests that keep this session act as a signed-in customer. An empty object stands for a guest.
 */
const customer = { PHPSESSID: 'seed-token-a' };

const ADD = 'Додати в кошик';
const GO_TO_CART = 'Перейти до кошику';
const NOTIFY = 'Повідомити про надходження';

test('the main button offers the one action that is possible for the product in the selected size', async ({
  product,
  phone,
}) => {
  test.slow();
  // The button's text before a size is selected, and then its text for each size.
  const offers = [
    ['plain', ADD, { S: ADD, M: GO_TO_CART, '2XL': NOTIFY }],
    ['one-size', ADD, { UNI: GO_TO_CART }],
    ['last-piece', ADD, { 26: NOTIFY, 27: ADD }],
    ['out-of-stock', NOTIFY, { 27: NOTIFY }],
    ['unpublished', NOTIFY, { M: ADD, S: NOTIFY }],
    ['unpublished-available', ADD, { 23: ADD, 24: NOTIFY }],
    ['no-grid', null, {}],
    ['no-section', null, {}],
  ] as const;
  // Nothing is added to the cart in this test, so the two "go to cart" rows rely on what this
  // customer's cart already contains.
  await phone.keep(customer);
  await phone.open();
  await expectScreen(product.page, 'main');
  for (const [slug, first, bySize] of offers) {
    await phone.openLink(`/product/${slug}/`);
    // The app stays open from one product to the next. Waiting for this slug keeps the previous
    // product's button from satisfying the checks below.
    await expectScreen(product.page, 'product', { unique: slug });
    await product.expectLoaded();
    // A null in the table means that the product has no main button at all, not that its text is
    // unknown.
    if (first) await expect(product.mainButton).toHaveText(first);
    else await expect(product.mainButton).toHaveCount(0);
    for (const [size, action] of Object.entries(bySize)) {
      await product.chooseSize(size);
      await expect(product.mainButton, `${slug} ${size}`).toHaveText(action);
    }
  }
});

test('a double tap on the main button adds one piece, and then the button leads to the cart', async ({
  product,
  phone,
  page,
}) => {
  await product.open('sale');
  await product.chooseSize('27');
  // Both taps come before the page can settle. The amount must still be 1, and the analytics must
  // hold exactly one addition, since matching an array also compares its length.
  await product.mainButton.dblclick();
  await expect(page.getByText('Товар додано')).toBeVisible();
  await product.cart.expectAmounts(1);
  const additions = (await phone.records('analytics')).filter(({ name }) => name === 'logAddToCart');
  expect(additions).toMatchObject([{ data: { currency: 'UAH', value: 3000, items: [{ item_id: 'TR1001-A' }] } }]);

  await phone.pressBack();
  await expect(product.mainButton).toHaveText(GO_TO_CART);
  await product.mainButton.click();
  await expectScreen(page, 'basket');
  await product.cart.expectLines('3 000 грн');
});

test('if no size is selected, the main button scrolls to the sizes', async ({ product, page }) => {
  await holdToasts(page);
  await product.open('sale');
  // The page may still be growing.
  await expect(async () => {
    // With the button at the top edge, the sizes above it leave the screen. If the page grows and
    // pushes them back, the whole step is repeated.
    await product.mainButton.evaluate((button) => button.scrollIntoView({ block: 'start' }));
    await expect(product.sizes.first()).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  await product.mainButton.click();
  await expect(product.toasts).toContainText('Оберіть розмір');
  // The ratio of 1 demands that the first size is completely visible, not just its edge.
  await expect(product.sizes.first()).toBeInViewport({ ratio: 1 });
  // Called without amounts, this expects that the tap has put nothing in the cart.
  await product.cart.expectAmounts();
  await product.chooseSize('27');
  await expectNoToast(product.toasts);
});

test('if the server says the selected size is in stock but the total is 0, the app offers similar models', async ({
  product,
  page,
}) => {
  // Only the total changes, so size M still looks available while the product as a whole does not.
  // Before a size is chosen, the button offers a notification, and with M it leads to similar
  // models.
  await product.change('plain', { totalSizesAmount: 0 });
  await product.open('plain');
  await expect(product.mainButton).toHaveText(NOTIFY);
  await product.chooseSize('M');
  await expect(product.mainButton).toHaveText('Подивитись всі схожі моделі');
  await product.mainButton.click();
  // The filters come from the product itself: its section, gender and brand.
  await expectScreen(page, 'productList', {
    headerTitle: 'Каталог',
    filterParams: { sections: ['futbolky'], genders: ['male'], brands: ['klyvar'], order: 'recommended' },
  });
});

test('the last selected size is remembered for each kind of product, and preselected if it is in stock', async ({
  product,
  phone,
}) => {
  test.slow();
  await product.open('sale');
  await product.chooseSize('25.5');
  await phone.openLink('/product/plain/');
  await product.chooseSize('XL');

  // 25.5 and XL are now remembered side by side. This product must take 25.5 although XL was
  // chosen later, and the next one must take XL.
  await product.openFromCard('outlet');
  await expect(product.size('25.5')).toBeChecked();
  await product.goBack();
  await product.openCard('only-zelvora');
  await expect(product.size('XL')).toBeChecked();
  // A new choice replaces XL for this kind of product, so "plain" must now open with 3XL.
  await product.chooseSize('3XL');
  await product.goBack();
  await product.openCard('plain');
  await expect(product.size('3XL')).toBeChecked();
});

test("without a remembered size, the size from the customer's profile is preselected if it is in stock", async ({
  product,
  phone,
}) => {
  await phone.keep(customer);
  await product.openFromCard('plain');
  await expect(product.size('M')).toBeChecked();
  await product.goBack();
  // The customer's shoe size is 24.5, which this product doesn't have.
  await product.openCard('sale');
  await product.expectLoaded();
  // A page whose sizes haven't appeared yet would also have no checked size, so the sizes must be
  // visible before the count means anything.
  await expect(product.sizes.first()).toBeVisible();
  await expect(product.sizes.and(product.page.getByRole('radio', { checked: true }))).toHaveCount(0);
});

// Both visitors press the same button for the same sold-out size. Only the kept session differs,
// and it decides which screen comes first.
for (const [who, kept, route, params] of [
  ['a guest is asked to sign in', {}, 'authorizationModalScreen', undefined],
  [
    'a customer without an e-mail address is asked to add one',
    { PHPSESSID: 'seed-token-b' },
    'editEmailScreen',
    { description: 'Додайте та підтвердіть свою пошту, щоб отримувати повідомлення про наявність розміру' },
  ],
] as const) {
  test(`${who} before subscribing to a sold-out size`, async ({ product, page }) => {
    await product.open('plain', kept);
    await product.chooseSize('2XL');
    await product.mainButton.click();
    await expectScreen(page, route, params);
  });
}

test('the favourites contain both a liked size and a sold-out size to which the customer has subscribed', async ({
  product,
  shop,
  page,
}) => {
  const { id } = await product.read('plain');
  const readSizes = async () => {
    const wishes = await shop.read<Record<number, { id: number; sizes: string[] }[]>>('wishes');
    // The result is undefined while the product has no entry among the wishes, so polling can
    // start before the like is stored.
    return wishes[101]!.find((wish) => wish.id === id)?.sizes;
  };
  await product.open('plain', customer);
  await product.chooseSize('L');
  await product.heart.click();
  await expect(product.heart).toBeChecked();
  // The heart may be checked before the shop has stored the size, hence the polling. The later
  // read needs none, because the success screen is already open by then.
  await expect.poll(readSizes).toEqual(['L']);

  await product.chooseSize('2XL');
  await product.mainButton.click();
  expect(await readRouteParams(page, 'subscribeSuccessScreen')).toMatchObject({
    screenType: 'product',
    selectedSizes: ['2XL'],
    gender: 'male',
  });
  // Subscribing adds 2XL to the existing entry and must not replace the liked L.
  expect(await readSizes()).toEqual(['L', '2XL']);
});

test('a customer who likes several colours is asked only once to review the app in the app store', async ({
  product,
  phone,
}) => {
  await product.open('sale');
  for (const place of [0, 1]) {
    await product.colors.nth(place).click();
    // The heart belongs to the colour on display, so the new colour has to be selected before the
    // tap.
    await expect(product.colors.nth(place)).toBeChecked();
    await product.heart.click();
    await expect(product.heart).toBeChecked();
  }
  const countLikes = async () =>
    (await phone.records('analytics')).filter(({ name }) => name === 'logAddToWishlist').length;
  // Both likes must be recorded before the review requests are counted. Otherwise a second
  // request, caused by the second like, could come too late to be noticed.
  await expect.poll(countLikes).toBe(2);
  expect(await phone.records('review')).toHaveLength(1);
});
