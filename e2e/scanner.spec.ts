import { holdAnswer } from './support/late-answer';
import { barcodes, ScannerPage } from './support/scanner';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';
import { expectNoToast, holdToasts, swipeToastsAway } from './support/toasts';

const test = base.extend<{ scanner: ScannerPage }>({
  scanner: ({ phone, shop }, use) => use(new ScannerPage(phone, shop)),
});

const UNAVAILABLE = 'Сканування недоступне';
const TYPE_CODE = 'Ввести код вручну';
const FIND = 'Знайти товар';

test('a barcode held in front of the camera opens its product only once, and then another can be scanned', async ({
  scanner,
  phone,
  page,
}) => {
  await scanner.open();
  const { id } = await scanner.getStore();
  const answer = await holdAnswer(page, 'GET', /\/barcode\//);
  await scanner.hold(barcodes.sale);
  await answer.isMade;
  await expect(scanner.camera).toBeHidden();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await answer.deliver();
  await expectScreen(page, 'aboutScannedProductScreen', { productData: { unique: 'sale' }, prefferedShop: { id } });
  await phone.waitForQuiet();
  expect(await scanner.lookups()).toBe(1);
  await expect(scanner.camera).toBeHidden();

  await scanner.hold(null);
  await phone.pressBack();
  await expectScreen(page, 'barcodeScannerScreen');
  await expect(scanner.camera).toBeVisible();
  await scanner.hold(barcodes.plain);
  await expectScreen(page, 'aboutScannedProductScreen', { productData: { unique: 'plain' } });
});

test('an unknown barcode causes only one message in three seconds, and turns the torch off', async ({
  scanner,
  page,
}) => {
  await page.clock.install();
  await scanner.open();
  await scanner.torch.tap();
  await expect(scanner.torch).toBeChecked();
  // From here on, time passes only when this check advances the clock.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
  await scanner.hold(barcodes.unknown);
  await expect(scanner.toasts).toHaveText(/Помилка сканування.*спробуйте ввести штрихкод вручну/);
  await expect(scanner.torch).not.toBeChecked();

  const picture = await scanner.camera.elementHandle();
  await page.clock.runFor(2900);
  expect(await picture!.evaluate((element) => element.isConnected)).toBe(true);
  expect(await scanner.lookups()).toBe(1);
  await page.clock.runFor(200);
  await expect.poll(scanner.lookups).toBe(2);
});

test('each scanning failure has its own message, and another barcode can be scanned immediately', async ({
  scanner,
  shop,
  phone,
  page,
}) => {
  test.slow();
  const answers: [code: string, text: string, rule?: object][] = [
    [barcodes.outOfStock, 'Товару немає в наявності'],
    [barcodes.lost, 'Виникла невідома помилка'],
    ['4820000000017', 'зʼєднання з інтернетом відсутнє', { cut: true }],
    [
      '4820000000024',
      'Відповідь від серверу повернула невалідні дані',
      { envelope: { code: 200, status: 'ok', data: {} } },
    ],
    ['4820000000031', 'Помилка сервера (500)', { contentType: 'application/json', body: 'Oops' }],
    ['', 'Помилка сканування'],
  ];
  for (const [code, , rule] of answers)
    if (rule) await shop.rule({ path: `/products-service/barcode/${code}/`, ...rule });

  await scanner.open();
  for (const [code, text] of answers) {
    await expect(scanner.camera).toBeVisible();
    await phone.scan(code);
    await expect(scanner.toasts.filter({ hasText: text })).toHaveCount(1);
    await swipeToastsAway(page);
  }
});

for (const [name, code] of Object.entries({ product: barcodes.sale, failure: barcodes.unknown })) {
  test(`if the customer leaves the scanner during a lookup, its ${name} is not shown`, async ({
    scanner,
    phone,
    page,
  }) => {
    await scanner.open();
    const answer = await holdAnswer(page, 'GET', /\/barcode\//);
    await phone.scan(code);
    await answer.isMade;
    await phone.pressBack();
    await expectScreen(page, 'main');
    await answer.deliver();
    await phone.letAppAct();
    await expectScreen(page, 'main');
    await expectNoToast(scanner.toasts);
  });
}

test('a customer who denies access to the camera can type the code, or open the settings from an alert', async ({
  scanner,
  phone,
  page,
}) => {
  const alert = page.getByRole('alertdialog', { name: UNAVAILABLE });
  const comeBack = async () => {
    await phone.setAppState('background');
    await phone.setAppState('active');
  };

  await scanner.open({ cameraPermission: 'denied' });
  await expect(page.getByText(UNAVAILABLE)).toBeVisible();
  await expect(alert).toBeHidden();
  await scanner.press(TYPE_CODE);
  await expectScreen(page, 'manualBarcodeInputScreen');
  await comeBack();
  await phone.letAppAct();
  await expect(alert).toBeHidden();
  await phone.pressBack();

  await comeBack();
  await expect(alert).toContainText('У додатку відсутній доступ до камери пристрою');
  await scanner.press('Налаштування');
  await expect.poll(() => phone.records('openAddress')).toMatchObject([{ name: 'openAppSettings' }]);
  await comeBack();
  await expect(alert).toBeVisible();
  // This time, the customer opens the settings without the button in the alert.
  await comeBack();
  await phone.answer('cameraPermission', 'granted');
  await comeBack();
  await expect(scanner.camera).toBeVisible();
  await expect(alert).toHaveCount(1);
});

test('if the phone does not allow the camera at all, the alert leads back to the previous screen', async ({
  scanner,
  phone,
  page,
}) => {
  await scanner.open({ cameraPermission: 'restricted' });
  await expect(page.getByText(UNAVAILABLE)).toBeVisible();
  await phone.setAppState('background');
  await phone.setAppState('active');
  await expect(page.getByRole('alertdialog')).toContainText('доступ до неї обмежено на цьому пристрої');
  await scanner.press('Ок');
  await expectScreen(page, 'main');
});

for (const [name, answers] of Object.entries({
  'without a camera': { backCamera: false },
  'that fails to tell whether the app may use the camera': { cameraPermission: { error: 'no answer' } },
})) {
  test(`on a phone ${name}, a barcode can still be typed`, async ({ scanner, page }) => {
    await scanner.open(answers);
    await expect(page.getByText(UNAVAILABLE)).toBeVisible();
    await expect(scanner.torch).toBeHidden();
    await scanner.press(TYPE_CODE);
    await page.getByLabel('Код').fill(barcodes.sale);
    await scanner.press(FIND);
    await expectScreen(page, 'aboutScannedProductScreen', { productData: { unique: 'sale' } });
  });
}

test('a typed code is looked up only if it can be a barcode, and stays in the field after a failure', async ({
  scanner,
  phone,
  page,
}) => {
  const field = page.getByLabel('Код');
  await holdToasts(page);
  await scanner.open();
  await scanner.press(TYPE_CODE);
  await expect(field).toBeFocused();
  await field.fill('12345');
  await scanner.press(FIND);
  await phone.letAppAct();
  await expectNoToast(scanner.toasts);

  await field.fill('12345a');
  await scanner.press(FIND);
  await expect(scanner.toasts).toHaveText(/може містити тільки цифри/);
  expect(await scanner.lookups()).toBe(0);

  await field.clear();
  await field.pressSequentially(`${barcodes.unknown}5`);
  await expect(field).toHaveValue(barcodes.unknown);
  await scanner.press(FIND);
  await expect(scanner.toasts).toHaveText(/Виникла помилка.*зверніться за допомогою до наших співробітників/);
  await expect(field).toHaveValue(barcodes.unknown);
  // The message covers the field, so it has to disappear when the customer types.
  await field.press('Backspace');
  await expectNoToast(scanner.toasts);
});

test('if no shop has been chosen, a typed code is looked up, but its product is not shown', async ({
  scanner,
  page,
}) => {
  await scanner.open();
  await scanner.press(TYPE_CODE);
  await page.evaluate(() => localStorage.removeItem('PREFFERED_STORE'));
  await page.getByLabel('Код').fill(barcodes.sale);
  await scanner.press(FIND);
  await expect(scanner.toasts).toHaveText(/Спочатку оберіть магазин/);
  await expectScreen(page, 'manualBarcodeInputScreen');
  expect(await scanner.lookups()).toBe(1);
});
