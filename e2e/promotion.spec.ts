import type { SaleSet } from '../source/index/home.schema';
import { HomePage } from './support/home';
import { expectScreen } from './support/screens';
import { expect, test as base } from './support/test';
import { expectNoToast } from './support/toasts';

/** The screen of a promotion, or the topmost one if several are open. */
class PromotionPage extends HomePage {
  get screen() {
    return this.page.getByTestId('screen-promotionScreen').filter({ visible: true }).last();
  }

  /** Starts the app and taps a banner that leads to this promotion. */
  async openFromBanner(slug: string) {
    await this.writeBanners([{ link: `/promotion/${slug}/` }]);
    await this.open();
    await this.banners.tap();
    await expectScreen(this.page, 'promotionScreen', { promotionsUnique: slug });
  }

  /**
   * Waits until the screen shows these texts: the promotion's name, and then the heading of each audience, such as men,
   * followed by the names of its tiles.
   */
  expectContent = (content: string[]) =>
    expect
      .poll(() =>
        this.screen
          .locator('h1, h2, [data-testid=sale-set]')
          .evaluateAll((parts) => parts.map((part) => part.ariaLabel ?? part.textContent)),
      )
      .toEqual(content);

  readViews = async () =>
    (await this.phone.records('analytics'))
      .filter(({ name }) => name === 'logViewPromotion')
      .map(({ data }) => (data as { promotion_id: string }).promotion_id);
}

const test = base.extend<{ promotion: PromotionPage }>({
  promotion: ({ phone, shop }, use) => use(new PromotionPage(phone, shop)),
});

test.slow();

const SALE = 'sezonnyj-rozprodazh';

test('a promotion shows its own content and is reported to analytics, even if opened from another one', async ({
  promotion,
  phone,
  shop,
}) => {
  const tiles = await shop.read<SaleSet[]>('saleSets');
  await shop.write(
    'saleSets',
    tiles.map((tile) => (tile.genders[0] === 'child' ? { ...tile, path: '/promotion/black-friday/' } : tile)),
  );
  await promotion.openFromBanner(SALE);
  const ofSale = [
    'Сезонний розпродаж',
    ...['Для чоловіків', 'ВЗУТТЯ', 'ЧОЛОВІКАМ'],
    ...['Для жінок', 'ВЗУТТЯ', 'ЖІНКАМ'],
    ...['Для дітей', 'Дітям', 'Взуття'],
    ...["Для всієї сім'ї", 'УСЕ ВЗУТТЯ'],
  ];
  await promotion.expectContent(ofSale);
  await expect(promotion.screen.getByText('Знижки на взуття та одяг')).toBeVisible();

  await promotion.screen.getByRole('link', { name: 'Дітям' }).tap();
  await promotion.expectContent(['Чорна п’ятниця', "Для всієї сім'ї", 'ЧОРНА П’ЯТНИЦЯ']);
  await promotion.screen.getByRole('button', { name: 'Умови акції' }).tap();
  const terms = promotion.page.getByRole('dialog');
  const rules = terms.getByTestId('html-view').contentFrame();
  await expect(rules.getByText('Кількість товарів обмежена')).toBeVisible();
  await terms.getByRole('button', { name: 'Закрити' }).click();
  await expect(terms).toHaveCount(0);

  await phone.pressBack();
  await promotion.expectContent(ofSale);
  expect(await promotion.readViews()).toEqual([SALE, 'black-friday']);
  await promotion.screen.getByRole('button', { name: 'Закрити' }).click();
  await expectScreen(promotion.page, 'main');
});

test('an unknown promotion is called "not found", and one that fails to load can be loaded again', async ({
  promotion,
  shop,
}) => {
  await promotion.openFromBanner('mynula');
  await promotion.expectContent(['Акцію не знайдено']);

  await shop.rule({ path: '/promotions/:unique/', envelope: { code: 500, status: 'error' } });
  await promotion.openFromBanner(SALE);
  const again = promotion.screen.getByRole('button', { name: 'Оновити' });
  await expect(again).toBeVisible();
  await shop.removeRules();
  await again.click();
  await expect(promotion.screen.getByRole('heading', { name: 'Сезонний розпродаж' })).toBeVisible();
  await expectNoToast(promotion.toasts);
  expect(await promotion.readViews()).toEqual([SALE]);
});
