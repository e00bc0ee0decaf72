import { ProductPage } from './support/product-page';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';

/** The sheet with the shops that have the selected size in stock. */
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
  /** Finds the button with this name in the first shop that has one. */
  find = (name: string) => this.sheet.getByRole('button', { name, exact: true }).first();
}

const test = base.extend<{ stock: StockSheet }>({
  stock: async ({ phone, shop }, use) => use(await new StockSheet(phone, shop).leaveOutRelated()),
});

test('each city shows its shops that have the size in stock, and the selected city is remembered', async ({
  stock,
}) => {
  await stock.openFor('sale', '27');
  await expect(stock.sheet.getByRole('tab')).toHaveText(['Запоріжжя', 'Київ', 'Львів', 'Одеса', 'Харків']);
  await expect(stock.city('Київ')).toHaveAttribute('aria-selected', 'true');
  // The last card is for a shop that the warehouse still reports, but that is missing from the list of shops.
  await expect(stock.cards).toContainText(['ZELVORA Поділ', 'ТЦ «Каштанова Алея»', 'ZELVORA Лівобережна', '']);
  await expect(stock.cards.first()).toContainText('Доступні розміри2525.52626.52727.528');

  for (const name of ['Запоріжжя', 'Львів', 'Одеса']) {
    await stock.city(name).click();
    await expect(stock.sheet).toContainText('В магазинах Вашого міста немає обраного товару');
    await expect(stock.cards).toHaveCount(0);
  }
  await stock.city('Харків').click();
  await expect(stock.cards).toContainText(['ТРЦ «Слобожанський»']);
  // Products can't be ordered from this shop.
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
  ['a shop in the city has the size', 'kiev', 'Оформити'],
  ['no shop in the city has the size', 'lvov', 'Купити онлайн'],
] as const) {
  test(`if ${from}, the buy button adds one piece to the cart and opens it`, async ({ stock, page }) => {
    const cart = JSON.stringify(await stock.cart.choose([['sale', '27', 1]]));
    await stock.openFor('sale', '27', { cart, CITY: city });
    await stock.find(button).click();
    await expectScreen(page, 'basket');
    await stock.cart.expectAmounts(2);
    await stock.cart.expectLines('6 000 грн');
  });
}
