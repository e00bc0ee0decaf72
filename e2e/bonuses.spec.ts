import { addDays, format } from 'date-fns';
import type { BonusItem, Bonuses } from '../source/core/user/user.schema';
import { holdAnswer } from './support/late-answer';
import { ProfilePage } from './support/profile';
import { findTab } from './support/screens';
import { expect, test as base } from './support/test';

const part = (bonusLeft: number, day: string) => ({ bonusLeft, endDate: `${day}.2027`, endDateTime: `${day}.2027` });
const toCome = (amount: number, day: string) => ({
  'willBe\u0421harged': amount,
  'willBe\u0421hargedDate': `${day}.2027`,
  'willBe\u0421hargedDateTime': `${day}.2027`,
});
const change = (bonus_change: number | null, is_ttl: number | null = null): BonusItem => ({
  bonus_change,
  is_ttl,
  eventDate: '01.12.2026',
  eventTime: '10:30',
  eventdat: null,
  eventDateTime: null,
  act_name: null,
  sdat: null,
  edat: null,
  bdat_sale: null,
  bdat_saleend: null,
});

class BonusesPage extends ProfilePage {
  readonly content = this.page.getByTestId('bonuses-page');
  readonly changes = this.page.getByTestId('bonus-change');

  /** Sets the bonuses that the shop returns for every card. */
  answer = (data: Bonuses) => this.shop.rule({ path: '/discountCard/bonuses/move/:card/', envelope: { data } });

  async goToTop() {
    await this.visit();
    await expect(this.scroller).toHaveJSProperty('scrollTop', 0);
  }
}

const test = base.extend<{ bonuses: BonusesPage }>({
  bonuses: ({ phone, shop }, use) => use(new BonusesPage(phone, shop)),
});

test('the bonus summary and the bonuses page show the same total and the same expiring bonuses', async ({
  bonuses,
}) => {
  const expiry = `150 бонусів згорять ${format(addDays(new Date(), 5), 'dd.MM.yyyy')}`;
  await bonuses.open();
  await expect(bonuses.bonuses).toContainText('450 бонусів');
  await expect(bonuses.bonuses).toContainText(expiry);
  await bonuses.arrow.click();
  await expect(bonuses.content).toContainText('450 бонусів');
  await expect(bonuses.content).toContainText(expiry);
});

test('the bonuses page stays hidden until the history has loaded', async ({ bonuses, phone, page }) => {
  const history = await holdAnswer(page, 'GET', /bonuses\/move/);
  await bonuses.open();
  await history.isMade;
  await bonuses.arrow.click();
  await bonuses.expectBarcode();
  await phone.waitForQuiet();
  await expect(bonuses.content).toHaveCount(0);
  await history.deliver();
  await expect(bonuses.content).toContainText('450 бонусів');
});

test('if no bonuses are available, the bonus summary shows pending ones that start before the next expiry', async ({
  bonuses,
}) => {
  const parts = { bonusesLeft: [part(110, '01.03'), part(40, '01.02')] };
  await bonuses.answer({ bonus: 150, ...parts, ...toCome(30, '01.01') });
  await bonuses.open();
  for (const [answer, text] of [
    [{}, '150 бонусів Доступно до використання 40 бонусів згорять 01.02.2027'],
    [{ bonus: 0, ...parts, ...toCome(31, '31.01') }, '31 бонус Очікують нарахування Почнуть діяти з 31.01.2027'],
    [{ bonus: 0, ...parts, ...toCome(31, '01.02') }, 'Немає бонусів'],
  ] as const) {
    if ('bonus' in answer) {
      await bonuses.answer(answer);
      await bonuses.returnToApp();
    }
    await expect(bonuses.bonuses).toHaveText(text, { useInnerText: true });
  }
});

test('the bonuses page shows which bonuses were added, spent and expired', async ({ bonuses }) => {
  await bonuses.answer({
    bonusesLeft: [part(18, '01.03'), part(2, '01.02')],
    ...toCome(51, '01.01'),
    items: [change(1), change(-22, 0), change(-25, 1), change(null)],
  });
  await bonuses.open({ language: 'ru' });
  await bonuses.arrow.click();
  await expect(bonuses.content).toContainText(
    'Доступно к использованию -31 бонус 2 бонуса сгорят 01.02.2027 ' +
      'Ожидают начисления 51 бонус Начнут действовать с 01.01.2027 История',
    { useInnerText: true },
  );
  await expect(bonuses.changes).toHaveText(
    [
      '1 бонус Начислено 01.12.2026 10:30',
      '22 бонуса Использовано 01.12.2026 10:30',
      '25 бонусов Аннулировано 01.12.2026 10:30',
      '0 бонусов 01.12.2026 10:30',
    ],
    { useInnerText: true },
  );

  await bonuses.answer({ items: [], bonusesLeft: [], ...toCome(0, '01.01') });
  await bonuses.returnToApp();
  await expect(bonuses.content).toContainText('Здесь будет показана вся история вашего');
});

test('a long bonus history is drawn only as far as the customer has scrolled', async ({ bonuses }) => {
  await bonuses.answer({ items: Array.from({ length: 300 }, (_, i) => change(i + 1)) });
  await bonuses.open();
  await bonuses.arrow.click();
  await bonuses.expectBarcode();
  await expect(bonuses.changes.first()).toContainText('1 бонус');
  await bonuses.phone.letAppAct();
  expect(await bonuses.changes.count()).toBeLessThan(100);

  await expect(async () => {
    await bonuses.changes.last().scrollIntoViewIfNeeded();
    expect(await bonuses.changes.count()).toBe(300);
  }).toPass();
});

test("the profile's orders and notifications keep their state while the bonuses are open", async ({
  bonuses,
  page,
}) => {
  await bonuses.open();
  for (const count of [10, 15]) {
    await bonuses.button('Показати ще').click();
    await expect(bonuses.orders).toHaveCount(count);
  }
  await bonuses.goToTop();

  await bonuses.arrow.click();
  await bonuses.expectBarcode();
  await expect(bonuses.orders.first()).toBeHidden();
  await expect(async () => {
    await bonuses.scroller.evaluate((content) => void (content.scrollTop = content.scrollHeight));
    await expect(bonuses.changes.last()).toBeInViewport({ timeout: 500 });
  }).toPass();

  await findTab(page, 'catalogTab').click();
  await bonuses.visit();
  await expect(bonuses.changes.last()).toBeInViewport();
  await bonuses.goToTop();
  await bonuses.arrow.click();
  await bonuses.expectBonuses();
  await expect(bonuses.orders.filter({ visible: true })).toHaveCount(15);

  const tab = bonuses.tab('Сповіщення');
  await tab.click();
  await bonuses.arrow.click();
  await expect(tab).toBeHidden();
  await bonuses.arrow.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});
