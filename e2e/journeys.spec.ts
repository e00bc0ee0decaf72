import type { Page } from '@playwright/test';
import { DOUBLE_TAP } from '../source/platform/taps/second-tap';
import { CartPage } from './support/cart';
import { CheckoutPage, customer, receiver } from './support/checkout';
import { OrderPage } from './support/orders';
import { findPopup } from './support/phone';
import { ProductPage } from './support/product-page';
import { ProfileFormPage } from './support/profile-form';
import { Purchase } from './support/purchase';
import { barcodes } from './support/scanner';
import { expectScreen, findTab, readRouteParams } from './support/screens';
import { awaitRestart, SettingsPage } from './support/settings';
import { SignInPage } from './support/sign-in';
import { expect, test } from './support/test';

const PHONE = '+380661234567';

test.slow();

/**
 * Taps these buttons one after another. Waits before each tap: Playwright may scroll a button to the point of the last
 * tap, and the app would then ignore a quick tap as the second half of a double tap.
 */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) {
    await page.waitForTimeout(DOUBLE_TAP);
    await page.getByRole('button', { name, exact: true }).last().tap();
  }
}

test('a guest follows a banner to a product, signs in, orders it and sees that the order is paid', async ({
  phone,
  shop,
}) => {
  const purchase = new Purchase(phone, shop);
  for (const [name, walk] of Object.entries(purchase.stretches)) await test.step(name, walk);
});

test('a customer in a shop scans a label, orders a size for pickup and shows the club card', async ({
  phone,
  shop,
  page,
}) => {
  const [checkout, form] = [new CheckoutPage(phone, shop), new ProfileFormPage(phone, shop)];
  await shop.write('carts', {});
  await phone.keep(customer);
  await phone.open();
  await press(page, 'Сканувати товар', /^ZELVORA Поділ/);
  await expectScreen(page, 'barcodeScannerScreen');
  await phone.scan(barcodes.plain);
  await expectScreen(page, 'aboutScannedProductScreen');
  await page.getByRole('radio', { name: /^M / }).tap();
  await press(page, 'Додати в кошик');
  await expect(checkout.cart.lines).toHaveCount(1);

  await checkout.begin();
  await checkout.chooseCity('Київ');
  await expect(checkout.city).toContainText('Київ');
  await checkout.option('Забрати з магазину').tap();
  await page.getByText('ZELVORA Поділ').tap();
  await expect(checkout.place).toContainText('Поділ');
  await checkout.choose('Онлайн карткою');
  await (await findPopup(page, press(page, 'Замовити та оплатити'))).close();
  await expectScreen(page, 'order');

  await phone.pressBack();
  await form.arrow.tap();
  await form.expectBarcode();
});

test('a customer follows a sold-out size, is notified that it is back, and pays for it in parts', async ({
  phone,
  shop,
  page,
}) => {
  const [product, checkout] = [new ProductPage(phone, shop), new CheckoutPage(phone, shop)];
  await shop.write('carts', {});
  await phone.keep(customer);
  await phone.open();
  await press(page, 'Пошук');
  await page.getByRole('textbox').fill('Skelya');
  await page.getByRole('textbox').press('Enter');
  await page.getByTestId('product-card').first().tap();
  const { unique } = (await readRouteParams(page, 'product')) as { unique: string };
  await checkout.cart.changeGood(unique, ({ sizes }) => ({ sizes: { ...sizes, 27: 0 } }));
  await product.pull();
  await product.chooseSize('27');
  await press(page, 'Повідомити про надходження');
  await expectScreen(page, 'subscribeSuccessScreen');
  await phone.pressBack();

  await checkout.cart.changeGood(unique, ({ sizes }) => ({ sizes: { ...sizes, 27: 3 } }));
  await phone.setAppState('background');
  await phone.pressNotification({ data: { url: `${shop.url}/ua/product/${unique}/` } });
  await phone.setAppState('active');
  await product.chooseSize('27');
  await press(page, 'Додати в кошик');
  // The sheet moves up once more when it has loaded the recommendations.
  await phone.waitForQuiet();
  await press(page, 'Перейти до оформлення', 'Оплатити частинами');
  await page.getByTestId('pay-parts-product').getByRole('button').tap();
  await checkout.chooseCity('Київ');
  await expect(checkout.city).toContainText('Київ');
  await checkout.option('Нова пошта відділення').tap();
  await page.getByText('№5:').tap();
  await checkout.choose('Частинами від');
  await press(page, 'Замовити та оплатити частинами');
  await expectScreen(page, 'successOrder', { isMonobankPayment: true });
});

test('a guest with the app in Russian and in dark mode orders a shared cart, and then cancels the order', async ({
  phone,
  shop,
  page,
  secondPhone,
}) => {
  const giver = new CartPage(phone, shop);
  await giver.open([['plain', 'M', 2]]);
  await press(page, 'Поділитись кошиком');
  await page.getByTestId('share-cart-link').tap();
  const [copied] = await phone.records('clipboard');

  const [settings, checkout, order] = [
    new SettingsPage(secondPhone, shop),
    new CheckoutPage(secondPhone, shop),
    new OrderPage(secondPhone, shop),
  ];
  await settings.open();
  for (const name of ['Перемикати автоматично', 'Темна тема']) await settings.switch(name).tap();
  await settings.row('Мова').tap();
  await awaitRestart(secondPhone.page, settings.option('Русский').tap());
  await secondPhone.openLink(String(copied!.data));
  await press(secondPhone.page, 'Оформить заказ');
  for (const [label, text] of [
    ['Телефон', receiver.phone],
    ['Фамилия', receiver.surname],
    ['Имя', receiver.name],
    ['Отчество', receiver.middleName],
    ['Электронная почта', receiver.email],
  ] as const)
    await checkout.field(label).fill(text);
  await checkout.chooseCity('Киев');
  await expect(checkout.city).toContainText('Киев');
  await checkout.option('Новая почта отделение').tap();
  await secondPhone.page.getByText('№5:').tap();
  await checkout.choose('Оплата при получении');
  await press(secondPhone.page, 'Заказать с наложенным платежом');
  await expectScreen(secondPhone.page, 'successOrder');
  await press(secondPhone.page, 'Перейти на страницу заказа', 'Отказаться от заказа');
  await order.sheet.getByRole('radio').first().tap();
  await order.sheet.getByRole('switch').tap();
  await press(secondPhone.page, 'Подтвердить отказ');
  await expect(order.status).toHaveText('Отменён');
});

test('a new customer gets a club card, edits the profile, signs out and in again, and deletes the profile', async ({
  phone,
  shop,
  page,
}) => {
  const [signIn, form] = [new SignInPage(phone, shop), new ProfileFormPage(phone, shop)];
  await phone.open();
  await findTab(page, 'profileTab').tap();
  await signIn.signInByPhone(PHONE);
  await press(page, 'Отримати картку');
  await phone.waitForQuiet();
  for (const [label, text] of [
    ['Прізвище', 'Мельник'],
    ["Ім'я", 'Тарас'],
  ] as const)
    await page.getByRole('textbox', { name: label }).fill(text);
  await press(page, 'Дата народження', /▾/, '1990', 'березень', '1', 'Готово', 'Отримати клубну картку');
  await form.arrow.tap();
  await form.expectBarcode();

  await form.visitForm();
  await form.fill({ "Ім'я": 'Лесь', 'По батькові': 'Іванович' });
  await press(page, 'Зберегти');
  await form.expectToast('збережен');
  await form.row('Налаштування підписок').tap();
  const offers = page.getByRole('switch', { name: 'Поточні пропозиції та новини' });
  await offers.tap();
  await expect(offers).not.toBeChecked();
  await phone.pressBack();
  await press(page, 'Вийти з профілю', 'OK');
  await expectScreen(page, 'main');

  await findTab(page, 'profileTab').tap();
  await signIn.signInByPhone(PHONE);
  await expect(form.nameLine).toContainText('Мельник Лесь');
  await form.visitForm();
  await form.row('Видалення профілю').tap();
  await press(page, 'Видалити', 'OK');
  await expectScreen(page, 'main');
  await phone.waitForQuiet();
  const readPhone = () => page.evaluate(() => document.body.innerHTML + JSON.stringify(localStorage));
  await expect.poll(readPhone).not.toMatch(/Мельник|Лесь|Іванович|661234567|1990|PHPSESSID/);
});
