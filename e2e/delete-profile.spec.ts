import { CUSTOMER_ID } from './support/checkout';
import { holdAnswer } from './support/late-answer';
import { ProfileFormPage } from './support/profile-form';
import { expectScreen, readKept } from './support/screens';
import { SettingsPage, waysOut } from './support/settings';
import { expect, test as base } from './support/test';

const DELETION = 'DELETE /user/';

/** The profile form, and the sheet where the customer confirms that the profile should be deleted. */
class DeletionPage extends ProfileFormPage {
  readonly sheet = this.page.getByTestId('screen-confirmDeleteProfile');
  readonly confirm = this.sheet.getByRole('button').nth(1);
  readonly decline = this.sheet.getByRole('button', { name: 'Не зараз' });
  readonly cross = this.sheet.getByRole('button', { name: 'Закрити' });
  readonly mailings = this.sheet.getByRole('switch', { name: 'Відмовитись від всіх розсилок' });

  async openSheet() {
    await this.openForm();
    await this.row('Видалення профілю').click();
    await expect(this.confirm).toHaveText('Видалити');
  }

  async expectIdle(isIdle: boolean) {
    const locked = this.sheet.locator('button:disabled, input:disabled');
    await expect(locked).toHaveCount(isIdle ? 0 : 4);
  }
}

const test = base.extend<{ deletion: DeletionPage; settings: SettingsPage }>({
  deletion: ({ phone, shop }, use) => use(new DeletionPage(phone, shop)),
  settings: ({ phone, shop }, use) => use(new SettingsPage(phone, shop)),
});

test('deleting a profile locks its confirmation sheet, and then signs out and opens the home screen', async ({
  deletion,
  settings,
  phone,
  shop,
  page,
}) => {
  await deletion.openSheet();
  await deletion.mailings.click();
  await deletion.confirm.click();
  const answer = await holdAnswer(page, 'DELETE', /\/user\//);
  await settings.answer('OK');
  await answer.isMade;
  await deletion.expectIdle(false);
  await phone.pressBack();
  await expectScreen(page, 'confirmDeleteProfile');

  await answer.deliver();
  await expectScreen(page, 'main');
  expect(await shop.calls(DELETION)).toMatchObject([{ query: { unsubscribe: 'true' } }]);
  expect(await readKept(page, 'PHPSESSID')).toBeNull();
  await deletion.visit();
  await expect(page.getByText('Олена')).toHaveCount(0);
});

test('the sheet for deleting the profile works again after a cancelled dialog or a refused deletion', async ({
  deletion,
  settings,
  shop,
  page,
}) => {
  await deletion.openSheet();
  for (const leave of Object.values(waysOut)) {
    await deletion.confirm.click();
    await expect(settings.question).toContainText('Ви точно бажаєте видалити профіль?');
    await leave(settings);
    await expect(settings.question).toHaveCount(0);
    await deletion.expectIdle(true);
  }
  expect(await shop.calls(DELETION)).toEqual([]);

  await deletion.mailings.click();
  await shop.write('accountStates', { [CUSTOMER_ID]: 'deleted' });
  await deletion.confirm.click();
  await settings.answer('OK');
  await deletion.expectToast('Обліковий запис не знайдено, зверніться в службу підтримку');
  await deletion.expectIdle(true);
  await expect(deletion.mailings).toBeChecked();

  await deletion.mailings.click();
  await shop.write('accountStates', {});
  await deletion.confirm.click();
  await settings.answer('OK');
  await expectScreen(page, 'main');
  expect((await shop.calls(DELETION)).map(({ query }) => query.unsubscribe)).toEqual(['true', undefined]);
});

test('a customer who decides against the deletion returns to the profile form', async ({ deletion, phone, page }) => {
  await deletion.openSheet();
  for (const leave of [deletion.decline, deletion.cross]) {
    await leave.click();
    await expectScreen(page, 'profileSettingScreen');
    await deletion.row('Видалення профілю').click();
    await expectScreen(page, 'confirmDeleteProfile');
  }
  await phone.pressBack();
  await expectScreen(page, 'profileSettingScreen');
});
