import { customer } from './support/checkout';
import { findTab, readKept } from './support/screens';
import { awaitRestart, refuseKey, SettingsPage, waysOut } from './support/settings';
import { SignInPage } from './support/sign-in';
import type { Shop } from './support/shop';
import { expect, test as base } from './support/test';
import { expectNoToast } from './support/toasts';

const tester = { PHPSESSID: 'seed-token-developer' };
const TESTERS_PHONE = '+380631112233';

class TesterPage extends SettingsPage {
  readonly heading = this.screen.getByRole('heading', { name: 'Технічна інформація' });
  readonly values = this.screen.getByTestId('stored-value');

  openServers = () => this.row('Перемкнути середовище').click();
  server = (name: string) => this.screen.getByRole('radio', { name });
  openValues = () => this.row('Async Storage').click();
  value = (key: string) => this.values.filter({ has: this.page.getByText(key, { exact: true }) });

  async changeServer(name: string) {
    await this.openServers();
    await this.server(name).click();
    await expect(this.question).toHaveText(`Включити ${name} середовище?ВключитиВідміна`);
    await this.answer('Включити');
    await expect(this.question).toContainText('Додаток буде автоматично перезапущено');
    await awaitRestart(this.page, this.answer('OK'));
  }
}

const test = base.extend<{ settings: TesterPage }>({
  settings: ({ phone, shop }, use) => use(new TesterPage(phone, shop)),
});

const customers: [who: string, kept: { PHPSESSID?: string; env?: string }, isTester: boolean][] = [
  ['a guest', {}, false],
  ['a customer', customer, false],
  ['a customer on the stage server', { ...customer, env: 'stage' }, false],
  ['a customer on the development server', { ...customer, env: 'dev' }, true],
  ['a developer', tester, true],
];
for (const [who, kept, isTester] of customers) {
  test(`${who} ${isTester ? 'finds' : 'does not find'} the tools for testers`, async ({ settings, phone, stage }) => {
    await settings.open(kept);
    await phone.letAppAct();
    await expect(settings.heading).toHaveCount(isTester ? 1 : 0);
    await expect(settings.screen).toHaveText(/Версія Browser - [\d.]+ \(\d+\)$/);
    expect(await stage.calls('GET /auth/')).toHaveLength(kept.env === 'stage' ? 1 : 0);
  });
}

test('a tester can change to another server and back, and stays signed in on each', async ({
  settings,
  phone,
  shop,
  stage,
  page,
}) => {
  test.slow();
  const nameLine = page.getByTestId('name-line');
  const profileTab = findTab(page, 'profileTab');
  await settings.open(tester);
  await settings.changeServer('STAGE');

  await expect(profileTab).toContainText('STAGE');
  await profileTab.click();
  await new SignInPage(phone, stage).signInByPhone(TESTERS_PHONE);
  await expect(nameLine).toContainText('Бондар Марко');
  await settings.visit();
  await settings.changeServer('PRODUCTION');

  await profileTab.click();
  await expect(nameLine).toContainText('Бондар Марко');
  await expect(profileTab).not.toContainText('STAGE');
  await settings.visit();
  await settings.openServers();
  await expect(settings.server('STAGE')).toContainText('АВТОРИЗОВАНИЙ');
  await settings.openServers();
  await settings.changeServer('STAGE');
  await profileTab.click();
  await expect(nameLine).toContainText('Бондар Марко');

  const tokenOnStage = (await stage.read<{ token: string }[]>('sessions')).at(-1)!.token;
  const readJournal = async (server: Shop) => JSON.stringify(await server.calls());
  expect(await readJournal(stage)).toContain(tokenOnStage);
  expect(await readJournal(stage)).not.toContain(tester.PHPSESSID);
  expect(await readJournal(shop)).not.toContain(tokenOnStage);
});

test('the server stays the same if the tester cancels the change, or if the phone cannot store it', async ({
  settings,
  phone,
  page,
}) => {
  const readPhone = () => page.evaluate(() => ({ ...localStorage }));
  await settings.open(tester);
  await phone.waitForQuiet();
  const before = await readPhone();
  await settings.openServers();
  for (const leave of Object.values(waysOut)) {
    await settings.server('STAGE').click();
    await expect(settings.server('STAGE')).toBeChecked();
    await leave(settings);
    await expect(settings.server('PRODUCTION')).toBeChecked();
  }
  expect(await readPhone()).toEqual(before);

  await refuseKey(page, 'env');
  await settings.server('STAGE').click();
  await settings.answer('Включити');
  await expect(page.getByRole('alert')).toContainText('Не вдалось змінити сервер');
  await expect(settings.server('PRODUCTION')).toBeChecked();
  await expect(settings.question).toHaveCount(0);
  expect(await phone.records('restart')).toEqual([]);
});

test('a tester sees all values that the phone stores, except for tokens, which can only be copied', async ({
  settings,
  phone,
}) => {
  await settings.open({ ...tester, CITY: 'lvov', USER_TEMP_STAGE_TOKEN: 'a-token-of-stage' });
  await settings.row('Push Notification Token').click();
  await settings.screen.getByText('browser-push-token', { exact: true }).click({ delay: 1000 });
  await settings.answer('OK');
  await settings.row('Settings').click();
  await expect(settings.screen).toContainText('"savePayCardAvailability"');

  await settings.openValues();
  await expect(settings.value('CITY')).toHaveText('CITY"lvov"');
  await expect(settings.value('USER_TEMP_STAGE_TOKEN')).toContainText('•••');
  await expect(settings.screen).not.toContainText(/seed-token|a-token-of/);
  await settings.value('PHPSESSID').getByRole('button', { name: 'Скопіювати' }).click();
  await expect(settings.question).toContainText('Значення "PHPSESSID" успішно скопійовано');
  const copied = (await phone.records('clipboard')).map(({ data }) => data);
  expect(copied).toEqual(['browser-push-token', '"seed-token-developer"']);
});

test('a tester can delete a stored value after two confirmations, unless the phone refuses', async ({
  settings,
  phone,
  page,
}) => {
  const bin = settings.value('CITY').getByRole('button', { name: 'Видалити' });
  const success = page.getByRole('alert').filter({ hasText: 'Ключ "CITY" успішно видалено' });
  await settings.open({ ...tester, CITY: 'lvov' });
  await settings.openValues();
  await bin.click();
  await settings.answer('Відміна');
  await bin.click();
  await settings.answer('Продовжити');
  await settings.answer('Відміна');
  await expect(settings.question).toHaveCount(0);
  expect(await readKept(page, 'CITY')).toBe('lvov');

  await refuseKey(page, 'PHPSESSID');
  await settings.value('PHPSESSID').getByRole('button', { name: 'Видалити' }).click();
  await settings.answer('Продовжити');
  await settings.answer('OK');
  await phone.letAppAct();
  await expectNoToast(page.getByRole('alert'));

  await bin.click();
  await settings.answer('Продовжити');
  await settings.answer('OK');
  await expect(success).toBeVisible();
  await expect(settings.value('CITY')).toHaveCount(0);

  await settings.row('Місто').click();
  await settings.option('Одеса').click();
  await settings.row('Оновити всі значення').click();
  await expect(settings.value('CITY')).toContainText('"od"');
});

test('a customer on the development server can see and copy stored values, but not delete them', async ({
  settings,
}) => {
  await settings.open({ ...customer, env: 'dev' });
  await settings.openValues();
  await expect(settings.value('env').getByRole('button')).toHaveAccessibleName('Скопіювати env');
});
