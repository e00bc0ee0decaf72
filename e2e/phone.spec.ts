/*
 * Tests the simulated phone itself on a gallery page whose buttons call phone features and whose
 * status line shows what came back. A test sends something through the phone object, such as a
 * link, a scan or a prepared answer, and then reads the status line or the phone's records. The
 * later tests check what embedded HTML may do and how the app is laid out on a wide screen.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
/**
 * The assertion retries until the text matches, so callers need no wait of their own after a
 * press.
 */
const expectSaid = (page: Page, text: string | RegExp) => expect(page.getByRole('status').first()).toHaveText(text);

test('the app receives its launch link, later links, and each switch to the background and back', async ({
  phone,
  page,
}) => {
  // The app does not follow links with this scheme, so the gallery page stays open.
  await phone.open({ gallery: 'phone', link: 'other://first?a=1&b=2' });
  await press(page, 'launch link');
  await expectSaid(page, 'other://first?a=1&b=2');

  await phone.openLink('other://second');
  await expectSaid(page, 'other://second');
  for (const state of ['background', 'active'] as const) {
    await phone.setAppState(state);
    // The first state must be seen before the next one is sent, or it could be overwritten
    // unnoticed.
    await expectSaid(page, state);
  }
});

test('an alert is answered by a button, and cancelled by the back key', async ({ phone, page }) => {
  await phone.open({ gallery: 'phone' });
  await press(page, 'alert');
  await press(page, 'Yes');
  await expectSaid(page, 'yes');

  await press(page, 'alert');
  await expect(page.getByRole('alertdialog')).toContainText('Go on?');
  // The back key has to give the same kind of result as a button, here "no", and also close the
  // dialog.
  await phone.pressBack();
  await expectSaid(page, 'no');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('tests can see which texts the app copies and shares, and that it asks for an app store review', async ({
  phone,
  page,
}) => {
  await phone.open({ gallery: 'phone' });
  await press(page, 'clipboard');
  await expectSaid(page, 'A-100');
  // The answer is set before the press, so no share sheet opens that the test would have to close.
  await phone.answer('share', true);
  await press(page, 'share');
  await press(page, 'store review');

  // Records can arrive after the press, hence the polling. Other kinds are filtered out, and the
  // comparison also fixes the order of the three calls.
  await expect
    .poll(async () => (await phone.records()).filter(({ kind }) => ['clipboard', 'share', 'review'].includes(kind)))
    .toEqual([
      { kind: 'clipboard', name: 'write', data: 'A-100' },
      { kind: 'share', name: 'share', data: { message: 'A-100' } },
      { kind: 'review', name: 'requestReview', data: null },
    ]);
});

test('the simulated phone opens a share sheet, unless a test has set the result of sharing in advance', async ({
  phone,
  page,
}) => {
  // This single answer is used up by the first press, so the second press opens the real sheet.
  // Copying there counts as shared (true), and going back counts as not shared (false).
  await phone.open({ gallery: 'phone', answers: { share: false } });
  await press(page, 'share');
  await expectSaid(page, 'false');
  await expect(page.getByRole('dialog')).toBeHidden();

  await press(page, 'share');
  await expect(page.getByRole('dialog', { name: 'Поділитися' })).toContainText('A-100');
  await press(page, 'Копіювати');
  await expectSaid(page, 'true');
  await press(page, 'share');
  await phone.pressBack();
  await expectSaid(page, 'false');
});

test('an outcome that a test sets for Google sign-in or the bot check is used only once', async ({ phone, page }) => {
  await phone.open({ gallery: 'phone', answers: { googleSignIn: null } });
  // Two outcomes are now waiting: null from the opening and this error. They are used in that
  // order, giving "nothing" and "failed: no network", and the third press falls back to the
  // default token.
  await phone.answer('googleSignIn', { error: 'no network' });
  for (const said of ['nothing', 'failed: no network', 'browser-google-token']) {
    await press(page, 'Google sign-in');
    await expectSaid(page, said);
  }

  await phone.answer('botCheck', 'not JSON');
  // The prepared text comes through unchanged once, and then the default JSON answer returns.
  for (const said of ['not JSON', /^{"status":"token","data":".+"}$/]) {
    await press(page, 'bot check');
    await expectSaid(page, said);
  }
});

test('the camera reads barcodes only while it is running', async ({ phone, page }) => {
  await phone.open({ gallery: 'phone' });
  await press(page, 'camera');
  await expect(page.getByTestId('camera')).toBeAttached();
  await phone.scan('4820000000017');
  // The first scan closes the camera. Waiting for that makes sure the second code meets a stopped
  // camera, so the status must still show the first code.
  await expect(page.getByTestId('camera')).not.toBeAttached();
  await phone.scan('4820000000024');
  await expectSaid(page, '4820000000017');
});

test('HTML from outside the app runs no scripts and follows no links', async ({ phone, page }) => {
  await phone.open({ gallery: 'phone' });
  const html = page.getByTestId('html-view').contentFrame();
  await html.getByText('Scripts are off').tap();
  await html.getByRole('link', { name: 'A link' }).tap();
  await html.getByRole('link', { name: 'Into the app' }).tap();

  await expectSaid(page, 'tel:0800500700');
  // Unchanged text shows that no script rewrote the body and no link replaced the page in the
  // frame. With innerText, text that isn't rendered doesn't count.
  await expect(html.locator('body')).toHaveText('Scripts are off A link Into the app', { useInnerText: true });
});

test('HTML from outside the app loads pictures and nothing else', async ({ phone, shop, page }) => {
  await phone.open({ gallery: 'phone' });
  const html = page.getByTestId('html-view').contentFrame();
  // Enter tries to submit the form, which would show up as another request.
  await html.getByLabel('A form').press('Enter');
  await expect(html.locator('body')).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  // Unwanted requests get time to reach the shop before its calls are read. A list read too early
  // could look right by accident.
  await page.waitForLoadState('networkidle');

  expect((await shop.calls(/ \/html\//)).map(({ path }) => path)).toEqual(['/html/picture']);
  // The HTML contains a refresh tag, which asks for another page. In a browser, the frame ignores the tag anyway, but
  // on a phone, the app would treat it as a pressed link. So the app has to remove the tag.
  await expect(html.locator('meta[http-equiv=refresh]')).toHaveCount(0);
});

test.describe('wide screen', () => {
  test.use({ viewport: { width: 1390, height: 1044 }, isMobile: false });

  test("on a wide screen, the app is in the middle and has a phone's size", async ({ phone, page }) => {
    await phone.open();
    // The phone is centred in the window: (1390 - 390) / 2 = 500 and (1044 - 844) / 2 = 100.
    expect(await page.locator('#root').boundingBox()).toEqual({ x: 500, y: 100, width: 390, height: 844 });
    // Code that measures the visual viewport must get the phone's size, not the window's 1390 by
    // 1044.
    expect(await page.evaluate(() => [visualViewport!.width, visualViewport!.height])).toEqual([390, 844]);
  });
});
