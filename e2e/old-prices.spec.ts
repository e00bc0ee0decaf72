import type { CartPage, Choice } from './support/cart';
import { branchDraft, CheckoutPage, customer, CUSTOMER_ID, writeDraft } from './support/checkout';
import { holdAnswer, loseAnswer } from './support/late-answer';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';

const MINUTE = 60_000;
const NIGHT = 12 * 60 * MINUTE;
const SOLD_OUT = 'Перевірте товари в кошику';

const test = base.extend<{ checkout: CheckoutPage }>({
  checkout: async ({ phone, shop }, use) => {
    await phone.page.clock.install();
    await use(new CheckoutPage(phone, shop));
  },
});

const askedPrices = async (cart: CartPage) => (await cart.askedAmounts()).length;

test.describe('after a long absence', () => {
  test('after a long absence, the customer cannot order until the cart shows current prices and stock', async ({
    checkout,
    phone,
    shop,
    page,
  }) => {
    const { cart } = checkout;
    const order = cart.summary.getByRole('button', { name: 'Оформити замовлення' });
    await cart.open([['plain', 'M', 2]]);
    await cart.expectLines('2 400 грн');
    await phone.waitForQuiet();
    await cart.changeGood('plain', () => ({ price: 1500, sizes: { M: 1 } }));

    await shop.forgetCalls();
    await phone.leaveFor(8 * MINUTE);
    await phone.waitForQuiet();
    expect(await askedPrices(cart)).toBe(0);
    await expect(order).toBeEnabled();

    const prices = await holdAnswer(page, 'POST', /recalculate/);
    await phone.leaveFor(8 * MINUTE);
    await expect(order).toBeDisabled();
    await prices.deliver();
    await expect(order).toBeEnabled();
    await expect(cart.summary).toContainText('1 500 грн');
    await expect(cart.lines.getByText('Останній')).toBeVisible();
  });

  for (const [place, isOffline] of [
    ['the cart', false],
    ['checkout', false],
    ['checkout', true],
  ] as const) {
    test(`a customer who returns the next day is offered only current promocodes in ${place}${isOffline ? ', after a retry' : ''}`, async ({
      checkout,
      phone,
      shop,
      page,
    }) => {
      const choices: Choice[] = [['plain', 'M', 1]];
      if (place === 'checkout') {
        await checkout.open({ choices });
        await checkout.sums.getByRole('button', { name: 'Вартість' }).click();
      } else {
        await checkout.cart.open(choices);
      }
      const addPromocode = page.getByRole('button', { name: 'Додати чи обрати' });
      await expect(addPromocode).toBeVisible();
      await phone.waitForQuiet();
      const [promocode] = await shop.read<object[]>('promocodes');
      await shop.write('promocodes', [{ ...promocode, promo: 'RANOK15' }]);
      if (isOffline) await shop.rule({ path: '/cart-service/:name/', cut: true });
      await phone.leaveFor(NIGHT);
      if (isOffline) {
        const retry = page.getByTestId('load-failed').getByRole('button');
        await expect(retry).toBeVisible();
        await phone.waitForQuiet();
        await shop.removeRules();
        await retry.click();
        await checkout.sums.getByRole('button', { name: 'Вартість' }).click();
      }
      await addPromocode.click();
      await expect(page.getByRole('radio', { name: /SPORT15|RANOK15/ })).toHaveText(/RANOK15/);
    });
  }

  test('a customer who returns to checkout the next day can order only at the current total', async ({
    checkout,
    phone,
    page,
  }) => {
    await checkout.open({ choices: [['plain', 'M', 2]], draft: branchDraft });
    await expect(checkout.submit).toBeEnabled();
    await checkout.cart.changeGood('plain', () => ({ price: 1500 }));
    const prices = await holdAnswer(page, 'POST', /recalculate/);
    await phone.leaveFor(NIGHT);
    await checkout.submit.click({ force: true });
    await prices.isMade;
    await expect(checkout.submit).toBeDisabled();
    expect(await checkout.orders()).toEqual([]);
    await prices.deliver();
    await checkout.submit.click();
    await expectScreen(page, 'successOrder');
    await expect(page.getByTestId('cart-summary').last()).toContainText('3 000 грн');
  });

  test('if prices fail to load when the customer returns the next day, a retry keeps the chosen promocode', async ({
    checkout,
    phone,
    shop,
    page,
  }) => {
    await checkout.open({ draft: branchDraft });
    await checkout.sums.getByRole('button', { name: 'Вартість' }).click();
    await checkout.sums.getByRole('button', { name: 'Додати чи обрати' }).click();
    const sheet = page.getByRole('dialog', { name: 'Застосувати промокод' });
    await sheet.getByRole('radio', { name: 'SPORT15' }).click();
    await sheet.getByRole('button', { name: 'Застосувати' }).click();
    await expect(checkout.sums).toContainText('1 020 грн');

    await shop.rule({ path: '/cart-service/recalculate/', cut: true });
    await phone.leaveFor(NIGHT);
    const failed = checkout.content.getByTestId('load-failed');
    await expect(failed).toContainText('з інтернетом відсутнє');
    await expect(checkout.submit).toBeDisabled();
    await shop.removeRules();
    await failed.getByRole('button').click();
    await expect(checkout.sums).toContainText('1 020 грн');
    await checkout.submit.click();
    await expectScreen(page, 'successOrder');
    expect(await checkout.orders()).toMatchObject([{ promoCode: 'SPORT15', paidType: 'COD' }]);
  });

  test('if the answer to an order is lost, a second try opens that order, even if its product has sold out', async ({
    checkout,
    phone,
    page,
  }) => {
    await checkout.open({ draft: branchDraft, kept: customer });
    await phone.waitForQuiet();
    await loseAnswer(page, 'POST', /orders-service/);
    await checkout.submit.click();
    await expect(checkout.toast('з інтернетом відсутнє')).toBeVisible();
    await checkout.cart.changeGood('plain', () => ({ sizes: {} }));
    await phone.leaveFor(NIGHT);
    await expect(checkout.sums).toContainText(/^\D*0 грн/);
    await checkout.submit.click();
    await checkout.answerQuestion('Зрозуміло');
    await expectScreen(page, 'order');
    expect(await checkout.orders()).toHaveLength(1);
  });
});

test('if the dialog to repeat an order stays open overnight, the new total is shown before ordering', async ({
  checkout,
  phone,
  page,
}) => {
  await checkout.open({ draft: branchDraft });
  await phone.waitForQuiet();
  await loseAnswer(page, 'POST', /orders-service/);
  await checkout.submit.click();
  await expect(checkout.toast('Можливо, замовлення вже створено')).toBeVisible();
  await checkout.submit.click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await checkout.cart.changeGood('plain', () => ({ price: 1500 }));
  await phone.leaveFor(NIGHT);
  await checkout.answerQuestion('Замовити');
  await expect(checkout.sums).toContainText('1 500 грн');
  expect(await checkout.orders()).toHaveLength(1);
  await checkout.submit.click();
  await checkout.answerQuestion('Замовити');
  await expectScreen(page, 'successOrder');
});

test('while an order is being placed, the app does not check whether its products are still available', async ({
  checkout,
  phone,
  shop,
  page,
}) => {
  await checkout.open({ draft: branchDraft });
  await expect(checkout.submit).toBeEnabled();
  await phone.waitForQuiet();
  await page.clock.fastForward(11 * MINUTE);
  await shop.forgetCalls();
  const order = await holdAnswer(page, 'POST', /orders-service/);
  await checkout.submit.click();
  await order.isMade;
  await phone.leaveFor(1000);
  await phone.waitForQuiet();
  expect(await askedPrices(checkout.cart)).toBe(0);
  await order.deliver();
  await expectScreen(page, 'successOrder');
});

const goods: Choice[] = [
  ['sale', '27', 2],
  ['plain', 'M', 1],
];
const losses: [string, string, Record<string, number>, object[]][] = [
  ['a product sells out', 'plain', {}, [{ size: '27', amount: 2 }]],
  ['one of two pieces sells out', 'sale', { 27: 1 }, [{ size: '27', amount: 1 }, { size: 'M' }]],
];
for (const [what, slug, sizes, rest] of losses) {
  for (const [where, isInCheckout] of [
    ['between cart and checkout', false],
    ['overnight during checkout', true],
  ] as const) {
    test(`if ${what} ${where}, a toast says so before the rest is ordered`, async ({ checkout, phone, page }) => {
      await phone.keep({ orderFormData: writeDraft(branchDraft) });
      await checkout.cart.open(goods);
      await checkout.cart.expectLines('6 000 грн', '1 200 грн');
      const sellOut = () => checkout.cart.changeGood(slug, () => ({ sizes }));
      if (!isInCheckout) await sellOut();
      await checkout.begin();
      await expect(checkout.submit).toBeEnabled();
      if (isInCheckout) {
        await sellOut();
        await phone.leaveFor(NIGHT);
        await expect(checkout.sums).not.toContainText('7 200');
      }
      await checkout.submit.click();
      await expect(checkout.toast(SOLD_OUT)).toBeVisible();
      expect(await checkout.orders()).toEqual([]);
      await checkout.submit.click();
      await expectScreen(page, 'successOrder');
      expect(await checkout.orders()).toMatchObject([{ products: rest }]);
    });
  }
}

test('pieces that the customer has removed from the cart do not hold up the order', async ({
  checkout,
  phone,
  page,
}) => {
  await phone.keep({ orderFormData: writeDraft(branchDraft) });
  await checkout.cart.open(goods);
  await checkout.cart.expectLines('6 000 грн', '1 200 грн');
  // After a tap on the minus, the cart waits a moment for more taps, and checkout has to open during that time. Opening
  // checkout once beforehand loads its code, so that it then opens fast enough.
  await checkout.begin();
  await expect(checkout.submit).toBeEnabled();
  await phone.pressBack();
  await expectScreen(page, 'basket');
  const order = await checkout.cart.summary.getByRole('button', { name: 'Оформити замовлення' }).elementHandle();
  await checkout.cart.minus(0).evaluate((minus: HTMLElement, order) => {
    minus.click();
    (order as HTMLElement).click();
  }, order);
  await expectScreen(page, 'createOrder');
  await checkout.submit.click();
  await expectScreen(page, 'successOrder');
  expect(await checkout.orders()).toMatchObject([{ products: [{ amount: 1 }, { size: 'M' }] }]);
});

test('for payment in parts, only the one piece that is ordered must still be available', async ({
  checkout,
  phone,
  shop,
  page,
}) => {
  await phone.keep({ orderFormData: writeDraft(branchDraft) });
  await shop.write('carts', { [CUSTOMER_ID]: await checkout.cart.choose(goods) });
  await checkout.cart.open(goods, customer);
  await checkout.cart.expectLines('5 700 грн', '1 080 грн');
  await checkout.cart.changeGood('sale', () => ({ sizes: { 27: 1 } }));
  await checkout.cart.changeGood('plain', () => ({ sizes: {} }));
  await page.getByRole('button', { name: 'Оплатити частинами' }).click();
  await page.getByTestId('pay-parts-product').first().getByRole('button').click();
  await expect(checkout.submit).toHaveText('Замовити та оплатити частинами');
  await checkout.submit.click();
  await expectScreen(page, 'successOrder');
  expect(await checkout.orders()).toMatchObject([{ products: [{ size: '27', amount: 1 }] }]);
});
