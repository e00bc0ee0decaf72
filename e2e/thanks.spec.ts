import { branchDraft, CheckoutPage, customer } from './support/checkout';
import { OrderPage } from './support/orders';
import { expectScreen, readLog } from './support/screens';
import { PHONE_A } from './support/sign-in';
import { test as base, expect } from './support/test';
import { expectNoToast, holdToasts } from './support/toasts';

const test = base.extend<{ order: OrderPage; checkout: CheckoutPage }>({
  order: ({ phone, shop }, use) => use(new OrderPage(phone, shop)),
  checkout: ({ phone, shop }, use) => use(new CheckoutPage(phone, shop)),
});

const TO_ORDER = 'Перейти на сторінку замовлення';

for (const [button, route, back] of [
  [TO_ORDER, 'order', 'profile'],
  ['Продовжити покупки', 'productList', 'initialCatalogScreen'],
] as const) {
  test(`after an order and a tap on "${button}", the back key does not lead to checkout`, async ({
    checkout,
    order,
    phone,
    page,
  }) => {
    await checkout.open({
      choices: [
        ['plain', 'M', 2],
        ['sale', '27', 1],
      ],
      draft: branchDraft,
    });
    await checkout.submit.click();
    await expectScreen(page, 'successOrder');
    await checkout.cart.expectAmounts();
    await expect(page.getByTestId('screen-successOrder').getByTestId('cart-summary')).toContainText(
      'Вартість товарів5 400 грн',
    );

    await order.button(button).click();
    await expectScreen(page, route);
    if (route === 'order') await expect(order.sums).toContainText('5 400 грн');
    await phone.pressBack();
    await expectScreen(page, back);
  });
}

test.describe('payment in parts', () => {
  const CONFIRM = 'Для підтвердження платежу відкрийте додаток monobank';
  const path = '/orders-service/pay/1014/';

  test('the thank-you screen starts exactly one payment in parts when it opens, and leads to the order', async ({
    checkout,
    order,
    shop,
  }) => {
    await checkout.open({ draft: { ...branchDraft, paymentMethod: 'monobank' }, kept: customer });
    await checkout.submit.click();
    await expect(order.page.getByText(CONFIRM)).toBeVisible();
    await order.phone.waitForQuiet();
    expect(await shop.calls(/^POST \/orders-service\/pay\//)).toMatchObject([{ code: 200 }]);
    await order.button('Перевірити замовлення').click();
    await expect(order.status).toHaveText('Підтвердьте покупку в банку');
  });

  for (const [answer, rule, failure] of [
    ['was refused', { envelope: { code: 4002, status: 'error' } }, 'лише один товар'],
    [
      'was answered without success',
      { data: { response_status: 'failure', token: 'payment-token' } },
      'невалідні дані',
    ],
    ['was lost at the first attempt', { times: 1, cut: true }, null],
    ['is already running', { envelope: { code: 40045, status: 'error' } }, null],
  ] as const) {
    test(`a payment in parts that ${answer} ${failure ? 'shows the reason' : 'shows no error'}`, async ({
      order,
      shop,
      page,
    }) => {
      await holdToasts(page);
      await shop.rule({ path, ...rule });
      await order.open(1014);
      await order.button('Відновити та оплатити').click();
      await expect(page.getByRole('heading', { name: 'Дякуємо за замовлення!' })).toBeVisible();
      await expect.poll(() => shop.calls(`POST ${path}`)).toHaveLength('cut' in rule ? 2 : 1);
      if (failure) {
        await expect(order.toasts).toContainText(failure);
        await expect(page.getByText(CONFIRM)).toHaveCount(0);
        await expect.poll(() => readLog(shop)).toContain('1014');
        expect(await readLog(shop)).not.toContain('payment-token');
      } else {
        await order.phone.waitForQuiet();
        await expectNoToast(order.toasts);
        await expect(page.getByText(CONFIRM)).toBeVisible();
      }
      await expect(order.button('Перевірити замовлення')).toBeEnabled();
    });
  }
});

for (const [failure, rule, reason] of [
  ['whose request was lost', { cut: true }, 'з інтернетом відсутнє'],
  [
    'that failed because of a server error',
    { envelope: { code: 500, status: 'error' } },
    'Не вдалося сплатити замовлення',
  ],
] as const) {
  test(`a payment in parts ${failure} can be started by a retry`, async ({ order, shop, page }) => {
    await holdToasts(page);
    await order.open(1014);
    await shop.rule({ path: '/orders-service/pay/1014/', ...rule });
    await order.button('Відновити та оплатити').click();
    const retry = order.button('Ще раз');
    await expect(retry).toBeVisible();
    await expect(page.getByText(reason)).toHaveCount(1);
    await shop.removeRules();
    await retry.click();
    await expect(page.getByText('Для підтвердження платежу відкрийте додаток monobank')).toBeVisible();
    await expect(retry).toHaveCount(0);
    await order.button('Перевірити замовлення').click();
    await expect(order.status).toHaveText('Підтвердьте покупку в банку');
  });
}

test.describe('back from the payment page', () => {
  const getLink = (orderId: number | string) =>
    `/ua/?${new URLSearchParams({ paySuccess: 'true', orderId: String(orderId), phone: PHONE_A })}`;

  test('each purchase is reported to analytics only once, even after a restart', async ({ order, phone, page }) => {
    const readPurchases = async () => (await phone.records('analytics')).filter(({ name }) => name === 'logPurchase');
    const thanks = page.getByRole('heading', { name: 'Дякуємо!' });
    await phone.open({ link: getLink(1001) });
    await expect(thanks).toBeVisible();
    await expect.poll(readPurchases).toMatchObject([{ data: { value: 2850, items: [{ quantity: 1, price: 2850 }] } }]);
    await order.button(TO_ORDER).click();
    await order.expectOpen(1001);
    await phone.pressBack();
    await expectScreen(page, 'profile');

    await phone.openLink(getLink(1001));
    await expect(thanks).toBeVisible();
    await phone.openLink(getLink(1002));
    await expect.poll(readPurchases).toMatchObject([{ data: { value: 2850 } }, { data: { value: 1080 } }]);

    await phone.open({ link: getLink(1002) });
    await expect(thanks).toBeVisible();
    await phone.waitForQuiet();
    expect(await readPurchases()).toEqual([]);
  });

  test("no purchase is reported if the shop's settings switch this off", async ({ phone, shop, page }) => {
    const settings = await shop.read<{ value: { exist: object } }>('settings');
    const exist = { ...settings.value.exist, sendPurchaseGaFromMobile: false };
    await shop.write('settings', { ...settings, value: { exist } });
    await phone.open({ link: getLink(1001) });
    await expect(page.getByRole('heading', { name: 'Дякуємо!' })).toBeVisible();
    await phone.waitForQuiet();
    expect((await phone.records('analytics')).filter(({ name }) => name === 'logPurchase')).toEqual([]);
  });

  test('if the order fails to load, the thank-you screen shows the reason, and its button to the order stays', async ({
    order,
    phone,
    page,
  }) => {
    await phone.open({ link: getLink(99999) });
    await expect(order.failure).toContainText('Замовлення відсутнє');
    await phone.openLink(getLink('12a'));
    await expect(order.failure).toHaveCount(0);
    await expect(page.getByRole('heading', { name: 'Замовлення відсутнє' })).toBeVisible();
    await expect(order.button(TO_ORDER)).toBeEnabled();
  });
});
