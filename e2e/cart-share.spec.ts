import type { Locator } from '@playwright/test';
import type jsQR from 'jsqr';
import type { CartItem } from '../source/core/user/user.schema';
import { CartPage, line, readCart, RECALCULATION, writeCart } from './support/cart';
import { holdAnswer } from './support/late-answer';
import { expectScreen, findTab, readKept, readLog } from './support/screens';
import type { Shop } from './support/shop';
import { test as base, expect } from './support/test';

/** The cart, and the screen for sharing it. */
class SharePage extends CartPage {
  readonly card = this.page.getByTestId('share-cart-link');
  readonly code = this.page.getByTestId('share-cart-code');
  readonly clearButton = this.page.getByRole('button', { name: 'Очистити кошик і закрити' });

  async share() {
    await this.page.getByRole('button', { name: /^(Поділитись кошиком|Поделиться корзиной)$/ }).click();
    await expect(this.card).toBeEnabled();
  }

  copied = async () => (await this.phone.records('clipboard')).map(({ data }) => data);

  /**
   * Waits until the cart on the phone has these numbers of pieces, by size. In these checks, no two lines have the same
   * size.
   */
  expectPieces = (pieces: Record<string, number>) =>
    expect
      .poll(async () => Object.fromEntries((await readCart(this.page)).map(({ size, amount }) => [size, amount])))
      .toEqual(pieces);
}

const test = base.extend<{ cart: SharePage }>({
  cart: ({ phone, shop }, use) => use(new SharePage(phone, shop)),
});

const customer = { PHPSESSID: 'seed-token-a' };
const readAccount = async (shop: Shop) => (await shop.read<Record<number, CartItem[]>>('carts'))[101];

/** The link to a shared cart, in the format that the chain's website also uses. */
function writeLink(site: string, lines: object[], marker = '', language = 'ua') {
  const pairs = lines.flatMap((line, place) =>
    Object.entries(line).map(([field, value]) => `productsForAdd[${place}][${field}]=${value}`),
  );
  if (marker) pairs.push(`marker=${marker}`);
  return `${site}/${language}/basket/?${pairs.join('&')}`;
}

/** Encodes a link as the app does before it copies the link: some messengers end a link at a bracket. */
const writeOut = (link: string) => link.replaceAll('[', '%5B').replaceAll(']', '%5D').replaceAll(' ', '%20');

/** Returns the link that a camera reads from a QR code. */
async function scan(target: Locator) {
  const picture = (await target.screenshot()).toString('base64');
  await target.page().addScriptTag({ path: 'node_modules/jsqr/dist/jsQR.js' });
  return target.page().evaluate(async (picture) => {
    const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${picture}`)).blob());
    const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
    canvas.drawImage(image, 0, 0);
    const { data, width, height } = canvas.getImageData(0, 0, image.width, image.height);
    return (window as unknown as { jsQR: typeof jsQR }).jsQR(data, width, height)?.data;
  }, picture);
}

test.describe('sharing', () => {
  for (const [theme, language] of [
    ['LIGHT', 'ua'],
    ['DARK', 'ru'],
  ] as const) {
    test(`a cart is shared by a QR code and by a link (${theme}, ${language})`, async ({ cart, shop }) => {
      const lines = await cart.choose([
        ['sale', '27', 2],
        ['plain', 'M', 1],
      ]);
      await cart.open([], { cart: writeCart(lines), theme: { theme, auto: false }, language, pdt: '123' });
      await cart.share();
      const link = writeLink(shop.url, lines, '123', language);
      await expect.poll(() => scan(cart.card)).toBe(link);
      await cart.card.click();
      await expect.poll(cart.copied).toEqual([writeOut(link)]);
    });
  }

  test('the link to a shared cart fills an empty cart with the same lines', async ({ cart, phone, shop, page }) => {
    const lines = await cart.choose([
      ['sale', '27', 2],
      ['plain', 'M', 1],
    ]);
    await phone.open({ link: writeOut(writeLink(shop.url, lines, '123', 'ru')) });
    await cart.expectLines('6 000 грн', '1 200 грн');
    expect(await readCart(page)).toEqual(lines);
  });

  test('a cart too long for a QR code is shared only by a link, and the app says so if copying fails', async ({
    cart,
    phone,
    shop,
    page,
  }) => {
    const goods = await shop.read<{ unique: string; sizes: object }[]>('products');
    const many = goods.filter(({ sizes }) => Object.keys(sizes).length > 0).slice(0, 25);
    await cart.open(many.map(({ unique, sizes }) => [unique, Object.keys(sizes)[0]!, 1]));
    await cart.share();
    await expect(cart.code).toHaveCount(0);
    await phone.answer('clipboard', { error: 'Refused' });
    await cart.card.click();
    await expect(page.getByRole('alert')).toContainText('Не вдалось скопіювати посилання');
    await cart.card.click();
    await expect(page.getByRole('alert')).toContainText('Посилання успішно скопійовано');
    expect(await cart.copied()).toEqual([expect.stringContaining(writeOut('productsForAdd[24][amount]=1'))]);
  });

  test('after sharing, the customer can clear the cart on the phone and in the account', async ({
    cart,
    shop,
    page,
  }) => {
    await cart.open([], customer);
    await cart.share();
    await cart.clearButton.click();
    await expect(page.getByText('Кошик порожній')).toBeVisible();
    await expect.poll(() => readAccount(shop)).toEqual([]);
    expect(await readCart(page)).toEqual([]);
  });

  test('clearing the cart and pressing the back key at the same time closes only the sharing screen', async ({
    cart,
    phone,
    page,
  }) => {
    await cart.open([['plain', 'M', 1]]);
    await cart.share();
    await cart.clearButton.evaluate((button: HTMLElement) => {
      button.click();
      window.phone!.pressBack();
    });
    await expect(page.getByText('Кошик порожній')).toBeVisible();
    await phone.waitForQuiet();
    await expectScreen(page, 'basket');
  });
});

test.describe('adding a shared cart, even if the account answers late', () => {
  for (const who of ['a guest', 'a customer'])
    for (const way of ['launches the app', 'arrives while the app is running'])
      test(`for ${who}, a link that ${way} adds the shared cart only once`, async ({ cart, phone, shop, page }) => {
        const isCustomer = who !== 'a guest';
        const own = await cart.choose([
          ['sale', '27', 2],
          ['plain', 'M', 1],
        ]);
        const shared = await cart.choose([
          ['plain', 'M', 2],
          ['one-size', 'UNI', 1],
        ]);
        const link = writeLink(shop.url, shared, 'ad-12.3');
        await phone.keep(isCustomer ? customer : { cart: writeCart(own) });
        await shop.write('carts', { 101: own });
        const account = isCustomer && (await holdAnswer(page, 'GET', /\/users\/101\/\?/));

        await phone.open(way === 'launches the app' ? { link } : {});
        if (account) await account.isMade;
        if (way === 'arrives while the app is running') await phone.openLink(link);
        if (account) {
          await cart.expectPieces({ M: 2, UNI: 1 });
          await account.deliver();
        }
        const once = { 27: 2, M: 3, UNI: 1 };
        await cart.expectPieces(once);
        for (const tab of ['catalogTab', 'cartTab', 'profileTab', 'cartTab'] as const) await findTab(page, tab).click();
        await phone.waitForQuiet();
        await cart.expectPieces(once);
        expect([await readKept(page, 'pdt'), await readKept(page, 'shareLink')]).toEqual(['123', 'true']);

        await phone.openLink(link);
        await cart.expectPieces({ 27: 2, M: 5, UNI: 2 });
        if (isCustomer) await expect.poll(() => readAccount(shop)).toEqual(await readCart(page));
      });
});

test('malformed links leave the cart unchanged, even after a restart', async ({ cart, phone, shop, page }) => {
  const [good] = await cart.choose([['sale', '27', 1]]);
  const spoilt = [
    { id: good!.id, amount: 1 },
    { ...good, 'size][0': '27' },
    { ...good, id: 'abc' },
    ...[0, -5, 1.5, '1e99'].map((amount) => ({ ...good, amount })),
  ];
  const record = writeLink(shop.url, [good!]).replaceAll('[0]', '');
  const countFailures = async () => (await readLog(shop)).split('handleAddShareProducts').length - 1;
  await cart.open([['plain', 'M', 2]]);
  for (const [place, link] of [
    writeLink(shop.url, spoilt),
    record,
    `${shop.url}/ua/basket/?productsForAdd=5`,
  ].entries()) {
    await phone.openLink(link);
    await expect.poll(countFailures, link).toBe(place + 1);
  }
  await expect(page.getByRole('alert').first()).toContainText('Не вдалось оновити товари кошику');

  await phone.open();
  await cart.visit();
  await cart.expectLines('2 400 грн');
  await cart.expectAmounts(2);
});

test('a shared cart adds no more pieces than are in stock, and a wrong product code is corrected', async ({
  cart,
  phone,
  shop,
  page,
}) => {
  const [shoes, shirt, soldOut] = await cart.choose([
    ['sale', '27', 8],
    ['plain', 'M', 12],
    ['out-of-stock', '26.5', 1],
  ]);
  const shared = [{ ...shoes!, articul: shirt!.articul }, shirt!, soldOut!].map((each) => ({
    ...each,
    amount: 500_000,
  }));
  await phone.keep(customer);
  await shop.write('carts', { 101: [] });
  await phone.open({ link: writeLink(shop.url, shared) });
  await expect.poll(() => readAccount(shop)).toEqual([shoes, shirt, soldOut]);
  expect(await readCart(page)).toEqual([shoes, shirt, soldOut]);
  await cart.expectLines('22 800 грн', '12 960 грн', 'Товар відсутній');
  await phone.waitForQuiet();
  const asked = await shop.calls(RECALCULATION);
  expect(asked.at(-1)!.body).toMatchObject({ products: [shoes, shirt, soldOut] });
  expect(asked.length).toBeLessThan(4);
});

test("a shared cart's valid lines are added even if others are malformed, and unknown products are removed", async ({
  cart,
  phone,
  shop,
}) => {
  const [good] = await cart.choose([['sale', '27', 1]]);
  await cart.open([['plain', 'M', 2]]);
  await phone.openLink(writeLink(shop.url, [line(999_999, 1), { ...good, size: '' }, good!]));
  await expect.poll(cart.askedAmounts).toContainEqual([2, 1, 1]);
  await cart.expectLines('2 400 грн', '3 000 грн');
  await cart.expectAmounts(2, 1);
});
