import { branchDraft, CheckoutPage, customer } from './support/checkout';
import { holdAnswer, letTimeoutPass, loseAnswer } from './support/late-answer';
import { OrderPage } from './support/orders';
import { ProfilePage } from './support/profile';
import { expectScreen } from './support/screens';
import { expect, test } from './support/test';

type Wait = {
  request: ['GET' | 'POST', RegExp];
  /** The steps before the one that sends the request. */
  begin?: (checkout: CheckoutPage) => Promise<unknown>;
  ask: (checkout: CheckoutPage) => Promise<unknown>;
  reason?: string;
  goOn: (checkout: CheckoutPage) => Promise<unknown>;
};

const retry = ({ page }: CheckoutPage) => page.getByTestId('load-failed').getByRole('button').click();

async function applyPromocode({ page }: CheckoutPage) {
  await page.getByRole('button', { name: 'Додати чи обрати' }).click();
  const sheet = page.getByRole('dialog', { name: 'Застосувати промокод' });
  await sheet.getByRole('radio', { name: 'SPORT15' }).click();
  await sheet.getByRole('button', { name: 'Застосувати' }).click();
}

const waits: Record<string, Wait> = {
  "the cart's prices": {
    request: ['POST', /recalculate/],
    ask: ({ cart }) => cart.open([['plain', 'M', 1]]),
    async goOn(checkout) {
      await retry(checkout);
      await expect(checkout.cart.summary).toContainText('1 200 грн');
    },
  },
  'prices with a promocode': {
    request: ['POST', /recalculate/],
    async begin({ cart }) {
      await cart.open([['plain', 'M', 1]]);
      await expect(cart.summary).toContainText('1 200 грн');
    },
    ask: applyPromocode,
    async goOn(checkout) {
      await retry(checkout);
      await expect(checkout.cart.summary).toContainText('SPORT15');
    },
  },
  'a delivery city': {
    request: ['GET', /addresses-service/],
    begin: (checkout) => checkout.open(),
    ask: (checkout) => checkout.chooseCity('Київ'),
    async goOn(checkout) {
      await checkout.chooseCity('Київ');
      await expect(checkout.city).toContainText('Київ');
    },
  },
  'an order': {
    request: ['GET', /orders-service\/\?id/],
    ask: ({ phone, shop }) => new OrderPage(phone, shop).open(1001),
    async goOn(checkout) {
      await retry(checkout);
      await new OrderPage(checkout.phone, checkout.shop).expectOpen(1001);
    },
  },
  "the profile's orders": {
    request: ['GET', /orders-service/],
    ask: ({ phone, shop }) => new ProfilePage(phone, shop).open(),
    reason: 'Не вдалося отримати список замовлень',
    async goOn(checkout) {
      await retry(checkout);
      await expect(new ProfilePage(checkout.phone, checkout.shop).orders).toHaveCount(5);
    },
  },
};

for (const [what, { request, begin, ask, reason = 'з інтернетом відсутнє', goOn }] of Object.entries(waits)) {
  test(`a timeout while loading ${what} shows the reason, and the customer can try again`, async ({
    phone,
    shop,
    page,
  }) => {
    const checkout = new CheckoutPage(phone, shop);
    await page.clock.install();
    await begin?.(checkout);
    const answer = await holdAnswer(page, ...request);
    await ask(checkout);
    await answer.isMade;
    await letTimeoutPass(page, 21_000);
    await expect(page.getByText(reason).first()).toBeVisible();
    await goOn(checkout);
  });
}

test('if the answer to an order is lost, ordering again after a restart creates no second order', async ({
  phone,
  shop,
  page,
}) => {
  test.slow();
  const checkout = new CheckoutPage(phone, shop);
  await checkout.open({ draft: branchDraft, kept: customer });
  // To recognise the new order later, the app has to know the customer's earlier orders.
  await phone.waitForQuiet();
  await loseAnswer(page, 'POST', /orders-service/);
  await checkout.submit.click();
  await expect(checkout.toast('з інтернетом відсутнє')).toBeVisible();

  await phone.open();
  await checkout.cart.visit();
  await checkout.begin();
  await expect(checkout.field('Телефон')).toHaveValue(branchDraft.phone);
  await checkout.submit.click();
  await expectScreen(page, 'successOrder');
  expect(await checkout.orders()).toHaveLength(1);
  await checkout.cart.expectAmounts();
});
