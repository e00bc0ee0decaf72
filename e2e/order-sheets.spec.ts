import { cancelled, paid } from '../shop-server/orders/order-states';
import type { CancelReason } from '../source/orders/order.schema';
import { drag } from './support/gestures';
import { loseAnswer } from './support/late-answer';
import { OrderPage } from './support/orders';
import { test as base, expect } from './support/test';
import { expectNoToast, holdToasts } from './support/toasts';

const test = base.extend<{ order: OrderPage }>({
  order: ({ phone, shop }, use) => use(new OrderPage(phone, shop)),
});

const DETAILS = 'Дані доставки і оплати';
const RECEIPTS = 'Переглянути електронний чек';
const CANCEL = 'Відмовитись від замовлення';

test("an order's details name the recipient or buyer, and the branch, address or shop", async ({ order }) => {
  test.slow();
  await order.start();
  for (const [id, who, where] of [
    [1001, 'Отримувач', 'м. Київ, Нова пошта, Відділення №1: вул. Шевченка, 2'],
    [1002, 'Отримувач', 'м. Київ, Нова пошта, вул. Садова, 12, кв. 7'],
    [1006, 'Отримувач', 'м. Київ, магазин, вул. Верхній Вал, 30'],
    [1009, 'Покупець', 'м. Київ, магазин, просп. Соборності, 21, 2 поверх'],
  ] as const) {
    await order.visit(id);
    await order.openSheet(DETAILS);
    for (const text of [who, '+38 (050) 123 45 67', 'Коваленко Олена', where])
      await expect(order.sheet).toContainText(text);
    await order.closeSheet();
  }
});

test('the receipt sheet opens the receipts of an order or, if there are none, says when to try again', async ({
  order,
  phone,
}) => {
  test.slow();
  const getAddress = (number: number) => `${order.shop.url}/receipts/${number}/`;
  await order.start();
  for (const [id, text, shared] of [
    [1001, 'лише після обробки вашого замовлення', null],
    [1010, 'зараз недоступні', null],
    [1007, 'Чек відкриється в окремій вкладці', 7001],
    [1008, 'Чек № 3', 7004],
  ] as const) {
    await order.visit(id);
    await order.openSheet(RECEIPTS);
    await expect(order.sheet).toContainText(text);
    if (shared) {
      await phone.answer('share', true);
      await order.sheet
        .getByRole('button', { name: /Подивитись чек|Відкрити/ })
        .last()
        .click();
      await expect
        .poll(async () => (await phone.records('share')).at(-1))
        .toMatchObject({ data: { message: getAddress(shared) } });
      await order.closeSheet();
    } else {
      await order.button('Зрозуміло').click();
      await expect(order.sheet).toHaveCount(0);
    }
  }
});

test('however a sheet is closed, the order below reacts to the next tap', async ({ order, phone, page }) => {
  await order.open(1001);
  for (const close of [
    () => order.sheet.getByRole('button', { name: 'Закрити' }).click(),
    () => page.getByTestId('sheet-backdrop').click({ position: { x: 100, y: 100 } }),
    () => drag(order.sheet.getByRole('heading').first(), { y: 250 }),
    () => phone.pressBack(),
  ]) {
    await order.openSheet(DETAILS);
    await close();
    await expect(order.sheet).toHaveCount(0);
  }
  await order.openSheet(RECEIPTS);
});

test.describe('cancelling orders', () => {
  const reason = 'Довго везли, куплю в іншому місті';

  test('cancelling an order requires a reason and consent, and a double tap sends the request only once', async ({
    order,
    shop,
    page,
  }) => {
    await holdToasts(page);
    await order.open(1001);
    await order.openSheet(CANCEL);
    const submit = order.button('Підтвердити відмову');
    const field = order.sheet.getByRole('textbox', { name: 'Причина відмови' });
    await submit.click();
    await submit.click();
    await expect(order.toasts).toHaveText([/Вкажіть причину відмови/]);
    await order.sheet.getByRole('radio', { name: 'Інша причина' }).click();
    await expectNoToast(order.toasts);
    await submit.click();
    await expect(order.toasts).toHaveText([/Опишіть детально причини/]);
    await expect(field).toBeFocused();
    await field.fill(reason);
    await submit.click();
    await expect(order.toasts).toHaveText([/Надайте згоду/]);
    await order.sheet.getByRole('switch').click();

    const path = '/order-service/reverse/1001/';
    await shop.rule({ path, times: 1, envelope: { code: 4041, status: 'error' } });
    await submit.click();
    await expect(order.toast('Заказ не найден')).toBeVisible();
    await expect(field).toHaveValue(reason);
    await expect(order.sheet.getByRole('radio', { checked: true })).toHaveText('Інша причина');
    await expect(order.sheet.getByRole('switch')).toBeChecked();
    await shop.forgetCalls();

    await submit.dblclick();
    await expect(order.sheet).toHaveCount(0);
    await expect(order.toasts).toHaveText([/успішно відмінено/]);
    await expect(order.status).toHaveText('Скасовано');
    await expect(order.payArea).toHaveCount(0);
    const sent: { reason: CancelReason } = { reason: { id: 'anotherReason', reason } };
    expect((await shop.calls(`POST ${path}`)).map(({ body }) => body)).toEqual([sent]);

    await page.goto(`${shop.url}/ua/order/pay/1001/${(await order.read(1001)).phone}/`);
    await expect(page.getByText('Це замовлення скасовано.')).toBeVisible();
    await expect(page.getByRole('button')).toHaveCount(0);
  });

  test("an order is cancelled even if the server's answer is lost", async ({ order, page }) => {
    await order.open(1001);
    await order.openSheet(CANCEL);
    await order.sheet.getByRole('radio').first().click();
    await order.sheet.getByRole('switch').click();
    await loseAnswer(page, 'POST', /reverse/);
    await order.button('Підтвердити відмову').click();
    await expect(order.toast('Замовлення № 1001')).toContainText('Скасовано');
    await expect(order.sheet).toHaveCount(0);
    await expect(order.status).toHaveText('Скасовано');
  });

  test('the cancellation sheet stays open with an error if it has become too late to cancel the order', async ({
    order,
    page,
  }) => {
    await holdToasts(page);
    await order.open(1001);
    await order.openSheet(CANCEL);
    await order.sheet.getByRole('radio').first().click();
    await order.sheet.getByRole('switch').click();
    await order.change(1001, { ...paid, reverseAvailability: false });
    await order.button('Підтвердити відмову').click();
    await expect(order.toasts).toHaveText([/Не вдалося відхилити замовлення/]);
    await expect(order.status).toHaveText('Сплачено, збираємо замовлення');
    await expect(order.button('Підтвердити відмову')).toBeEnabled();

    // The shop refuses the cancellation again. The app must show this error even though the order now looks cancelled,
    // because the app can't always tell a cancelled order from one that the shop has just confirmed.
    await order.change(1001, cancelled);
    await order.button('Підтвердити відмову').click();
    await expect(order.status).toHaveText('Скасовано');
    await expect(order.toasts).toHaveText([/Не вдалося відхилити замовлення/]);
    await expect(order.button('Підтвердити відмову')).toBeEnabled();
  });

  test('the cancellation sheet explains why a shipped order or a purchase in a shop cannot be cancelled', async ({
    order,
  }) => {
    await order.start();
    for (const [id, text] of [
      [1005, 'Відмова від цього замовлення недоступна'],
      [1009, 'Ви не можете онлайн відмінити покупку'],
    ] as const) {
      await order.visit(id);
      await order.openSheet(CANCEL);
      await expect(order.sheet).toContainText(text);
      await order.button('Зрозуміло').click();
      await expect(order.sheet).toHaveCount(0);
    }
  });
});
