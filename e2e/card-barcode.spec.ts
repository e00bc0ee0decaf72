import { BinaryBitmap, Code128Reader, HybridBinarizer, RGBLuminanceSource } from '@zxing/library';
import { HomePage } from './support/home';
import { holdAnswer, letTimeoutPass } from './support/late-answer';
import { ProfilePage } from './support/profile';
import { expect, test as base } from './support/test';

const ADDRESS = '/discountCard/barcode';
const OUTDATED = 'Час дії штрихкоду закінчився';
const FAILED = 'Не вдалося отримати штрихкод';
const NO_CONNECTION = /зʼєднання з інтернетом відсутнє/;
/** Milliseconds for which a barcode is valid. */
const LIFE = 60_000;
const TIMEOUT = 10_000;

class Till extends ProfilePage {
  private clockOffset = 0;

  countRequests = async () => (await this.shop.calls(`GET ${ADDRESS}`)).length;

  /** Returns what a scanner reads from the screen. The library for this shares no code with the app. */
  async scan() {
    const { x, y, width, height } = (await this.barcode.boundingBox())!;
    const around = { x: x - 30, y: y - 5, width: width + 60, height: height + 10 };
    const screenshot = await this.page.screenshot({ clip: around });
    const picture = await this.page.evaluate(readPicture, screenshot.toString('base64'));
    const greys = new RGBLuminanceSource(Uint8ClampedArray.from(picture.greys), picture.width, picture.height);
    try {
      return new Code128Reader().decode(new BinaryBitmap(new HybridBinarizer(greys))).getText();
    } catch {
      return null; // The barcode may still be sliding in.
    }
  }

  /** Lets time pass for both the shop server and the phone. In the background, the phone's timers stand still. */
  async pass(milliseconds: number, { inBackground = false } = {}) {
    this.clockOffset += milliseconds;
    await this.shop.shiftClock(this.clockOffset);
    await (inBackground ? this.phone.leaveFor(milliseconds) : this.page.clock.fastForward(milliseconds));
  }
}

/** Returns the grey values of a picture. Runs in the browser page, because a browser can decode pictures. */
async function readPicture(base64: string) {
  const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${base64}`)).blob());
  const { width, height } = picture;
  const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
  canvas.drawImage(picture, 0, 0);
  const { data } = canvas.getImageData(0, 0, width, height);
  const greys = Array.from(
    { length: width * height },
    (_, i) => (data[4 * i]! + data[4 * i + 1]! + data[4 * i + 2]!) / 3,
  );
  return { width, height, greys };
}

const test = base.extend<{ till: Till }>({ till: ({ phone, shop }, use) => use(new Till(phone, shop)) });
test.slow();

// On the second phone, a point is not a whole number of pixels wide.
for (const [width, deviceScaleFactor] of [
  [360, 2],
  [414, 2.625],
] as const) {
  for (const colorScheme of ['light', 'dark'] as const) {
    test.describe(`on a ${colorScheme} screen, ${width} points wide`, () => {
      test.use({ viewport: { width, height: 740 }, deviceScaleFactor, colorScheme });

      test('the till reads exactly the barcode that the server has sent', async ({ till, shop, page }) => {
        await page.clock.install();
        await till.open();
        for (const barcode of ['4820000123456', '48200001234567', 'ZK-48200-abc']) {
          await shop.rule({ path: ADDRESS, data: { barcode } });
          await till.arrow.click();
          await expect.poll(() => till.scan()).toBe(barcode);
          await till.arrow.click();
          await till.expectBonuses();
          await till.pass(LIFE);
        }
      });
    });
  }
}

test("the club card's barcode is not loaded again until it has expired", async ({ till, phone, page }) => {
  await page.clock.install();
  await till.open();
  await phone.waitForQuiet();
  expect(await till.countRequests()).toBe(0);

  for (let turn = 0; turn < 2; turn++) {
    await till.arrow.click();
    await till.expectBarcode();
    await till.arrow.click();
    await till.expectBonuses();
  }
  expect(await till.countRequests()).toBe(1);

  await till.arrow.click();
  await till.expectBarcode();
  await till.pass(LIFE);
  await expect(page.getByText(OUTDATED)).toBeInViewport();
  await phone.waitForQuiet();
  expect(await till.countRequests()).toBe(1);

  await till.button('Оновити').click();
  await till.expectBarcode();
  await till.pass(LIFE, { inBackground: true });
  await expect(page.getByText(OUTDATED)).toBeInViewport();
  await phone.waitForQuiet();
  expect(await till.countRequests()).toBe(2);

  await till.arrow.click();
  await till.expectBonuses();
  await till.arrow.click();
  await till.expectBarcode();
  expect(await till.countRequests()).toBe(3);
});

test('the home screen leads to a valid barcode, even if the one in the profile has expired meanwhile', async ({
  till,
  phone,
  shop,
  page,
}) => {
  const home = new HomePage(phone, shop);
  await page.clock.install();
  await till.open();
  await till.arrow.click();
  await till.expectBarcode();
  await home.visit();
  // The answer's `Date` header is rounded down to a whole second. The app subtracts this time from the barcode's end
  // time, so it may show the barcode for up to a second longer than `LIFE`.
  await till.pass(LIFE + 1000);
  await home.clubCard.getByRole('button').click();
  await till.expectBarcode();
  expect(await till.countRequests()).toBe(2);
});

for (const [name, offset, hasDate] of [
  ['ahead', 3 * LIFE, true],
  ['ahead and the answer has no date', 3 * LIFE, false],
  ['behind', -60 * LIFE, true],
] as const) {
  test(`a barcode is valid for a minute, even if the phone's clock is ${name}`, async ({ till, page }) => {
    await page.clock.install({ time: Date.now() + offset });
    if (!hasDate) {
      await page.route(`**${ADDRESS}?*`, async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, headers: { 'content-type': 'application/json' } });
      });
    }
    await till.open();
    await till.arrow.click();
    await till.expectBarcode();

    await page.clock.setSystemTime(Date.now());
    await till.arrow.click();
    await till.expectBonuses();
    await till.arrow.click();
    await till.expectBarcode();
    expect(await till.countRequests()).toBe(1);
    await till.pass(LIFE);
    await expect(page.getByText(OUTDATED)).toBeInViewport();
  });
}

for (const [name, rule, reason] of [
  ['a refusal', { envelope: { code: 4042, status: 'error' } }, 'Дисконтна картка не знайдена, зверніться до підтримки'],
  ['a broken connection', { cut: true }, NO_CONNECTION],
] as const) {
  test(`after ${name}, the customer can load the club card's barcode again`, async ({ till, shop, page }) => {
    await shop.rule({ path: ADDRESS, ...rule });
    await till.open();
    await till.arrow.click();
    await expect(page.getByText(FAILED)).toBeInViewport();
    await expect(till.toasts).toHaveCount(1);
    await expect(till.toasts).toContainText(reason);

    await shop.removeRules();
    await till.button('Оновити').click();
    await till.expectBarcode();
  });
}

for (const [name, goOn] of [
  ['the customer tries again', (till) => till.button('Оновити').click()],
  ['the answer arrives after all', (_till, deliver) => deliver()],
] satisfies [string, (till: Till, deliver: () => Promise<void>) => Promise<void>][]) {
  test(`after a timeout, the club card's barcode appears if ${name}`, async ({ till, page }) => {
    await page.clock.install();
    const answer = await holdAnswer(page, 'GET', new RegExp(ADDRESS));
    await till.open();
    await till.arrow.click();
    await answer.isMade;
    await letTimeoutPass(page, TIMEOUT);
    await expect(page.getByText(FAILED)).toBeInViewport();
    await expect(till.toasts).toContainText(NO_CONNECTION);

    await goOn(till, answer.deliver);
    await till.expectBarcode();
  });
}
