/*
 * Plays the outlet screen against simulated server answers: first a full answer, whose buttons
 * must lead to matching product lists, then a cut connection, a timeout and a refusal. The tests
 * share a catalog page object that is built from the same phone and shop as the test itself. Rules
 * and held answers have to be in place before the app opens on the outlet link, because opening it
 * starts the request.
 */
import { CatalogPage } from './support/catalog';
import { holdAnswer, letTimeoutPass } from './support/late-answer';
import { expectScreen, findTab } from './support/screens';
import { expect, test as base } from './support/test';

const test = base.extend<{ catalog: CatalogPage }>({
  catalog: ({ phone, shop }, use) => use(new CatalogPage(phone, shop)),
});

test.slow();

const OUTLET = '/outlet-service/';
const refusal = { path: OUTLET, envelope: { code: 500, status: 'error' } };
const APP_ERROR = 'Помилка завантаження даних';

test('each button on the outlet screen opens the outlet products of its section and size', async ({
  catalog,
  phone,
  shop,
  page,
}) => {
  // The sizes are unsorted and mix strings with numbers on purpose: '27', 25.5, 26 must appear as
  // 25.5, 26, 27, and XL, S as S, XL.
  const data = {
    male: [
      { sectionId: 101, section: 'krosivki', title: 'кросівки', sizes: ['27', 25.5, 26] },
      { sectionId: 155, section: 'hudi', title: 'худі', sizes: ['XL', 'S'] },
    ],
    female: [{ sectionId: 103, section: 'sandali', title: 'сандалі', sizes: [24] }],
  };
  await shop.rule({ path: OUTLET, envelope: { data } });
  await phone.open({ link: '/outlet/' });
  const screen = page.getByTestId('screen-outlet');
  // The pattern matches section headings and "all sizes" by their word, then number sizes and
  // letter sizes. The visibility filter drops the buttons of a closed section.
  const shown = screen.getByRole('button', { name: /розмір|^[\d.]+$|^[A-Z]+$/ }).filter({ visible: true });
  const hoodies = ['Худі2 розміри', 'Всі розміри', 'S', 'XL'];
  await expect(shown).toHaveText(['Кросівки3 розміри', 'Всі розміри', '25.5', '26', '27', ...hoodies]);

  // Closing a section hides its four size buttons but keeps its heading. The second click opens it
  // again, as the loop below needs it.
  await catalog.button(/^Кросівки/).click();
  await expect(shown).toHaveText(['Кросівки3 розміри', ...hoodies]);
  await catalog.button(/^Кросівки/).click();

  for (const [name, selection] of [
    ['25.5', { sections: 'krosivki', sizes: '25.5' }],
    ['Всі розміри', { sections: 'krosivki' }],
    ['XL', { sections: 'hudi', sizes: 'XL' }],
  ] as const) {
    // Both sections have an "all sizes" button, so the first one belongs to krosivki, and its
    // selection has no sizes.
    await catalog.button(name).first().click();
    await expectScreen(page, 'productList');
    await catalog.expectSelection({ genders: 'male', outlet: '1', orderBy: 'recommended', ...selection });
    await findTab(page, 'indexTab').click();
    await expectScreen(page, 'outlet');
  }

  for (const [gender, texts] of [
    ['Жінкам', ['Сандалі1 розмір', 'Всі розміри', '24']],
    ['Дітям', []],
  ] as const) {
    await findTab(page, 'catalogTab').click();
    if (gender === 'Жінкам') await findTab(page, 'catalogTab').click();
    await catalog.chooseGender(gender);
    await findTab(page, 'indexTab').click();
    // The data has no entry for children, so the empty list demands that no button is left.
    await expect(shown).toHaveText([...texts]);
  }
  await expect(screen.getByText('Розміри відсутні')).toBeVisible();
  // One request serves every gender and every return to the tab.
  expect(await shop.calls(`GET ${OUTLET}`)).toHaveLength(1);
});

test('after a lost connection, the outlet can be loaded again', async ({ catalog, phone, shop, page }) => {
  await shop.rule({ path: OUTLET, cut: true });
  await phone.open({ link: '/outlet/' });
  await expect(page.getByTestId('load-failed')).toBeVisible();
  // With the rule still in place, the second attempt would be cut as well.
  await shop.removeRules();
  await catalog.press('Оновити');
  await expect(catalog.button(/^Кросівки \d+ розмір/)).toBeVisible();
});

test('after a timeout, the outlet can be loaded again', async ({ catalog, phone, page }) => {
  // The clock must be replaced before the app starts, or the app's timers would run in real time.
  await page.clock.install();
  const answer = await holdAnswer(page, 'GET', /outlet-service/);
  await phone.open({ link: '/outlet/' });
  await answer.isMade;
  await letTimeoutPass(page, 20_000);
  await catalog.press('Оновити');
  await expect(catalog.button(/^Кросівки \d+ розмір/)).toBeVisible();
});

test('if the server refuses to send the outlet, the error screen opens, but not over another tab', async ({
  phone,
  shop,
  page,
}) => {
  await shop.rule(refusal);
  const answer = await holdAnswer(page, 'GET', /outlet-service/);
  await phone.open({ link: '/outlet/' });
  // The refusal is held back until the cart is open, so it arrives while another tab is in front.
  await answer.isMade;
  await findTab(page, 'cartTab').click();
  await answer.deliver();
  // Without this wait, the check for no error text could pass before the app has handled the
  // refusal.
  await phone.waitForQuiet();
  await expectScreen(page, 'basket');
  await expect(page.getByText(APP_ERROR)).toHaveCount(0);

  await findTab(page, 'indexTab').click();
  await expect(page.getByText(APP_ERROR)).toBeVisible();
});
