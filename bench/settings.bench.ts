import { customer } from '../e2e/support/checkout';
import { fling } from '../e2e/support/gestures';
import { ProfilePage } from '../e2e/support/profile';
import { expectScreen } from '../e2e/support/screens';
import { bench, expect, report } from './support/bench';
import { benchModules } from './support/modules';
import { watchRedraws } from './support/redraws';

/** Opens the form with the customer's data. */
async function openForm(profile: ProfilePage) {
  await profile.open();
  await profile.scroller.getByRole('button', { name: /Олена/ }).click();
  await expectScreen(profile.page, 'profileSettingScreen');
  await profile.phone.waitForQuiet();
}

bench('a letter in a name', async ({ phone, shop, page }) => {
  const countRedraws = await watchRedraws(page);
  await openForm(new ProfilePage(phone, shop));
  const name = page.getByRole('textbox', { name: "Ім'я" });
  const rows = /^(NameField|FieldButton|BirthdayField|PhoneRow|BankCard\w+|Link|SectionHeading|SaveButton)$/;
  await name.focus();
  await name.press('End');

  const first = await countRedraws(() => page.keyboard.insertText('к'));
  const second = await countRedraws(() => page.keyboard.insertText('а'));
  expect(second.redrawn('NameField'), JSON.stringify(second.draws)).toBe(1);
  report(
    'form rows redrawn by the first letter, which enables saving / by the next',
    [first.redrawn(rows), second.redrawn(rows)],
    { aim: [2, 1] },
  );
});

bench('the notification settings', async ({ phone, shop, page }) => {
  const countRedraws = await watchRedraws(page);
  await openForm(new ProfilePage(phone, shop));
  await page.getByRole('button', { name: 'Налаштування підписок' }).click();
  const screen = page.getByTestId('subscriptions');
  await screen.getByText('Дитячі кросівки').waitFor();
  await phone.waitForQuiet();
  const { redrawn } = await countRedraws(() => fling(screen, { y: -300 }));
  report('components redrawn by a scroll of the notification settings', redrawn(), { aim: 0 });
});

bench('the storage viewer for testers', async ({ phone, shop, page }) => {
  await page.addInitScript(countListings);
  const profile = new ProfilePage(phone, shop);
  await profile.open();
  await profile.button('Налаштування').click();
  await expectScreen(page, 'settingsScreen');
  await phone.waitForQuiet();
  const readings = await page.evaluate(() => (window as unknown as { listings: number }).listings);
  report('reads of the whole storage when a customer opens the settings', readings, { aim: 0 });
});

/**
 * Counts how often the app lists the whole storage. Only the storage viewer for testers does that. Runs in the page.
 */
function countListings() {
  const watched = window as unknown as { listings: number };
  watched.listings = 0;
  const { entries } = Object;
  Object.entries = (value: object) => {
    if (value === localStorage) watched.listings++;
    return entries(value);
  };
}

benchModules('what loads only after a touch', async ({ phone, page, modulesRun }) => {
  await phone.keep(customer);
  await phone.open();
  await expectScreen(page, 'main');
  await phone.waitForQuiet();
  const own = await modulesRun('source/settings/');
  const known = /settings\.routes|sections-favorite\.provider|subscription\.schema/;
  const filter = await modulesRun('node_modules/htmlparser2/');
  report(
    'modules of settings screens / of the HTML filter, run at the start',
    [own.filter((path) => !known.test(path)).length, filter.length],
    { aim: [0, 0] },
  );
});
