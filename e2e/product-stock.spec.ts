import { ProductPage } from './support/product-page';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';

/** The sheet with the shops that hold the chosen size. */
class StockSheet extends ProductPage {
  readonly sheet = this.page.getByRole('dialog', { name: 'Оберіть магазин ZELVORA' });
  readonly cards = this.sheet.getByTestId('shop-card');

  async openFor(slug: string, size: string, kept?: Record<string, unknown>) {
    await this.open(slug, kept);
    await this.chooseSize(size);
    await this.openSheet();
  }
  async openSheet() {
    await this.button('Наявність у магазинах').click();
    await expect(this.sheet).toBeVisible();
  }

  city = (name: string) => this.sheet.getByRole('tab', { name });
  /** In the first shop that has such a button. */
  find = (name: string) => this.sheet.getByRole('button', { name, exact: true }).first();
}

const test = base.extend<{ stock: StockSheet }>({
  stock: async ({ phone, shop }, use) => use(await new StockSheet(phone, shop).leaveOutRelated()),
});

test('each city shows its shops that hold the size, and is remembered', async ({ stock }) => {
  await stock.openFor('sale', '27');
  await expect(stock.sheet.getByRole('tab')).toHaveText(['Запоріжжя', 'Київ', 'Львів', 'Одеса', 'Харків']);
  await expect(stock.city('Київ')).toHaveAttribute('aria-selected', 'true');
  // The warehouse still reports one that the list of shops has lost.
  await expect(stock.cards).toContainText(['ZELVORA Поділ', 'ТЦ «Каштанова Алея»', 'ZELVORA Лівобережна', '']);
  await expect(stock.cards.first()).toContainText('Доступні розміри2525.52626.52727.528');

  for (const name of ['Запоріжжя', 'Львів', 'Одеса']) {
    await stock.city(name).click();
    await expect(stock.sheet).toContainText('В магазинах Вашого міста немає обраного товару');
    await expect(stock.cards).toHaveCount(0);
  }
  await stock.city('Харків').click();
  await expect(stock.cards).toContainText(['ТРЦ «Слобожанський»']);
  // Nothing can be ordered from there.
  await expect(stock.cards.getByRole('button')).toHaveCount(0);

  await stock.openFor('sale', '27');
  await expect(stock.cards).toContainText(['ТРЦ «Слобожанський»']);
});

for (const path of ['/products-service/:id/rests/', '/sizesGrids/:id/', '/shops-service/'])
  test(`a failed load of ${path} can be repeated`, async ({ stock, shop }) => {
    await stock.openFor('sale', '27');
    await expect(stock.cards).toHaveCount(4);
    await stock.phone.pressBack();
    await shop.rule({ path, envelope: { code: 500, status: 'error' } });
    await stock.openSheet();
    await expect(stock.sheet).toContainText('Щось пішло не так і розміри не завантажились');
    await shop.removeRules();
    await stock.find('Завантажити').click();
    await expect(stock.cards).toHaveCount(4);
  });

for (const [from, city, button] of [
  ['a shop', 'kiev', 'Оформити'],
  ['online, where no shop has the size,', 'lvov', 'Купити онлайн'],
] as const) {
  test(`an order from ${from} ends in the cart with one piece more`, async ({ stock, page }) => {
    const cart = JSON.stringify(await stock.cart.choose([['sale', '27', 1]]));
    await stock.openFor('sale', '27', { cart, CITY: city });
    await stock.find(button).click();
    await expectScreen(page, 'basket');
    await stock.cart.expectAmounts(2);
    await stock.cart.expectLines('6 000 грн');
  });
}
