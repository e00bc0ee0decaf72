import { customer } from './support/checkout';
import { ProductPage } from './support/product-page';
import { awaitRestart, SettingsPage } from './support/settings';
import { expect, test as base } from './support/test';

const test = base.extend<{ settings: SettingsPage }>({
  settings: ({ phone, shop }, use) => use(new SettingsPage(phone, shop)),
});

test('a change of language restarts the app in that language, and the customer stays signed in', async ({
  settings,
  phone,
  shop,
  page,
}) => {
  await settings.open(customer);
  await phone.waitForQuiet();
  await shop.forgetCalls();
  await settings.row('Мова Українська').click();
  await expect(settings.option('Українська')).toBeChecked();
  await awaitRestart(page, settings.option('Русский').click());

  await settings.visit();
  await expect(settings.row('Язык Русский')).toBeVisible();
  await phone.pressBack();
  await expect(page.getByTestId('name-line')).toContainText('Коваленко Олена');
  expect(await shop.calls('GET /auth/')).toMatchObject([{ query: { language: 'ru' } }]);
  expect(await phone.records('marketing')).toContainEqual(
    expect.objectContaining({ data: { externalUserId: '101', user: { userAttributes: { languageCode: 'ru-RU' } } } }),
  );
});

test('the app also restarts if a guest chooses the current language again', async ({ settings, phone, page }) => {
  await settings.open();
  await settings.row('Мова').click();
  await awaitRestart(page, settings.option('Українська').click());
  await settings.visit();
  await expect(settings.row('Мова Українська')).toBeVisible();
  expect(await phone.records('restart')).toHaveLength(1);
});

test('the chosen city survives a restart, and is preselected in the list of shops with a product in stock', async ({
  settings,
  phone,
  shop,
}) => {
  await settings.open({ CITY: 'atlantis' });
  await settings.row('Місто Київ').click();
  await expect(settings.option('Київ')).toBeChecked();
  await settings.option('Харків').click();
  await expect(settings.option('Харків')).toHaveCount(0);
  await expect(settings.row('Місто Харків')).toBeVisible();

  await phone.open();
  await settings.visit();
  await expect(settings.row('Місто Харків')).toBeVisible();

  const product = await new ProductPage(phone, shop).leaveOutRelated();
  await product.open('sale');
  await product.chooseSize('27');
  await product.button('Наявність у магазинах').click();
  await expect(phone.page.getByRole('tab', { name: 'Харків' })).toHaveAttribute('aria-selected', 'true');
});

test('a chosen theme applies at once and after a restart; an automatic one follows the phone at each start', async ({
  settings,
  phone,
  page,
}) => {
  await page.emulateMedia({ colorScheme: 'light' });
  await settings.open({ theme: { theme: 'LIGHT', auto: false } });
  const theme = settings.switch('Темна тема');
  await theme.click();
  await expect(settings.screen).toContainText('Темна тема');
  await phone.open();
  await settings.visit();
  await expect(theme).toBeChecked();

  await settings.switch('Перемикати автоматично').click();
  await expect(settings.screen).toContainText('Світла тема');
  await expect(theme).toBeDisabled();
  await page.emulateMedia({ colorScheme: 'dark' });
  await phone.open();
  await settings.visit();
  await expect(theme).toBeChecked();
  await settings.switch('Перемикати автоматично').click();
  await expect(theme).toBeEnabled();
  await expect(theme).toBeChecked();
});
