import type { Shop as ChainShop } from '../source/catalog-data/shops/shop.schema';
import { CartPage } from './support/cart';
import { holdAnswer } from './support/late-answer';
import { ProductPage } from './support/product-page';
import { barcodes, ScannerPage } from './support/scanner';
import { expectScreen, findTab } from './support/screens';
import { expect, test as base } from './support/test';

const KHARKIV_SHOP = 21;
/** The warehouse's stock lists don't contain this shop. */
const LVIV_SHOP = 41;

/** The screen with the product that the customer has scanned in a shop. */
class ScannedProductPage extends ScannerPage {
  readonly card = this.page.getByTestId('screen-aboutScannedProductScreen');
  readonly inShop = this.card.getByRole('region', { name: 'Доступні розміри в магазині' });
  readonly online = this.card.getByRole('region', { name: 'Доступні розміри онлайн' });
  readonly sizes = this.online.getByRole('radio');
  readonly add = this.online.getByRole('button', { name: 'Додати в кошик' });

  /** Starts the app, by a link if one is given. The customer has already chosen this shop. */
  async start(storeId = KHARKIV_SHOP, link?: string) {
    const answer = await this.page.request.get(`${this.shop.url}/api/shops-service/`);
    const { data }: { data: ChainShop[] } = await answer.json();
    await this.phone.keep({ PREFFERED_STORE: data.find(({ id }) => id === storeId) });
    await this.phone.open({ link });
  }

  /** Opens the scanner from the home screen and scans a barcode. */
  async read(code: string) {
    await this.page.getByTestId('scanner-card').getByRole('button').tap();
    await this.press('Підтвердити');
    await expectScreen(this.page, 'barcodeScannerScreen');
    await this.phone.scan(code);
    await expectScreen(this.page, 'aboutScannedProductScreen');
  }
}

const test = base.extend<{ scanned: ScannedProductPage }>({
  scanned: ({ phone, shop }, use) => use(new ScannedProductPage(phone, shop)),
});

test('a scanned shoe shows its sizes in the shop and online, with the scanned size selected', async ({
  scanned,
  shop,
  page,
}) => {
  await scanned.start();
  await expectScreen(page, 'main');
  await page.clock.setFixedTime('2026-03-05T07:08:00Z');
  await scanned.read(barcodes.sale);
  await expect(scanned.card).toContainText('05.03.2026 09:08');
  await expect(scanned.card).toContainText('Кросівки Tremolin Ranok 2');
  await expect(scanned.card).toContainText('3 000 грн');

  const inShop = ['25', '25.5', '26', '26.5', '27', '27.5', '28', '29', '29.5'];
  await expect(scanned.inShop.getByText(/ см$/)).toHaveText(inShop.map((size) => `${size} см`));
  await expect(scanned.sizes).toHaveCount(11);
  await expect(scanned.sizes.and(page.getByRole('radio', { checked: true }))).toHaveText('26.5 смEUR 42');
  expect(await shop.calls(/^GET \/sizesGrids\/\d+\/$/)).toHaveLength(1);

  await scanned.online.getByRole('button', { name: 'Таблиця розмірів' }).click();
  await expect(page.getByRole('row').filter({ hasText: '26.5' })).toContainText('8.5');
});

test('the button of a scanned product asks for a size, and a double tap adds only one piece to the cart', async ({
  scanned,
  phone,
  shop,
  page,
}) => {
  test.slow();
  const cart = new CartPage(phone, shop);
  await scanned.start(LVIV_SHOP);
  for (const amount of [1, 2]) {
    await scanned.read(barcodes.plain);
    await expect(scanned.inShop).toContainText('Товар відсутній в обраному магазині');
    await expect(scanned.sizes).toHaveText([/^S/, /^M/, /^L/, /^XL/, /^3XL/]);
    await scanned.add.click();
    await expect(scanned.toasts).toContainText(['Оберіть розмір']);
    await scanned.sizes.nth(2).click();
    await scanned.add.dblclick();
    await expectScreen(page, 'basket');
    await cart.expectAmounts(amount);
    await findTab(page, 'indexTab').click();
  }

  const records = await phone.records('analytics');
  const view = ['scanned_barcode_product_view', expect.objectContaining({ item_price: 1200 })];
  expect(records.filter(({ name }) => name === 'logEvent').map(({ data }) => data)).toEqual([view, view]);
  const addition = expect.objectContaining({ value: 1200 });
  expect(records.filter(({ name }) => name === 'logAddToCart').map(({ data }) => data)).toEqual([addition, addition]);
});

test.describe('after a visit to the page of another product', () => {
  for (const [name, path, address, retry] of [
    ['data', '/products-service/sale/', /products-service\/sale\//, 'Оновити'],
    ['stock', '/products-service/:id/rests/', /\/rests\//, 'Завантажити'],
    ['size grid', '/sizesGrids/:id/', /sizesGrids\/\d/, 'Завантажити'],
  ] as const) {
    test(`until a scanned product's ${name} loads, no wrong size appears, and nothing is called sold out`, async ({
      scanned,
      phone,
      shop,
      page,
    }) => {
      const other = await new ProductPage(phone, shop).leaveOutRelated();
      await scanned.start(KHARKIV_SHOP, '/product/plain/');
      await expect(other.size('XL')).toBeVisible();
      await phone.pressBack();

      await shop.rule({ path, envelope: { code: 500, status: 'error' } });
      await scanned.read(barcodes.sale);
      const button = scanned.card.getByRole('button', { name: retry }).first();
      await expect(button).toBeVisible();
      const lies = scanned.card.getByText(/відсутній|не в наявності|^X?[SML]$/);
      await expect(lies).toHaveCount(0);

      await shop.removeRules();
      const answer = await holdAnswer(page, 'GET', address);
      await button.click();
      await answer.isMade;
      await expect(scanned.card.getByRole('progressbar', { includeHidden: true }).first()).toBeVisible();
      await expect(lies).toHaveCount(0);
      await answer.deliver();
      await expect(scanned.inShop).toContainText('29.5 см');
      await expect(scanned.sizes).toHaveCount(11);
    });
  }
});
