import type { Page } from '@playwright/test';
import { drag, touch } from './support/gestures';
import { expect, test } from './support/test';
import { holdToasts } from './support/toasts';

const queue = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
const cards = (page: Page) => page.getByRole('alert');

test('a toast disappears by itself after six seconds, and the screen stays usable', async ({ phone, page }) => {
  await phone.open({ gallery: 'toasts' });
  const start = Date.now();
  await queue(page, 'Success');
  await page.getByRole('button', { name: 'Info', exact: true }).tap({ trial: true });
  await expect(cards(page)).toHaveCount(0);
  expect(Date.now() - start).toBeGreaterThan(6000);
});

test('at most three toasts are shown at a time, and each starts its countdown when it reaches the front', async ({
  phone,
  page,
}) => {
  const timers = await holdToasts(page);
  await phone.open({ gallery: 'toasts' });
  await queue(page, 'Heap of five');

  const headings = [/Виникла помилка/, /Успіх/, /Інформація/, /Увага/, /Тобі повідомлення/];
  for (const place of headings.keys()) {
    await expect(cards(page)).toHaveText(headings.slice(place, place + 3));
    await timers.runOut();
  }
  await expect(cards(page)).toHaveCount(0);
  await expect(page.getByText('Notifications tapped: 0')).toBeVisible();
});

test('a tap unfolds the toast in front and ends its countdown; toasts behind it ignore taps', async ({
  phone,
  page,
}) => {
  const timers = await holdToasts(page);
  await phone.open({ gallery: 'toasts' });
  await queue(page, 'Long texts');
  await queue(page, 'Success');
  const [front, behind] = [cards(page).first(), cards(page).last()];
  const folded = (await front.boundingBox())!.height;

  await behind.tap({ position: { x: 150, y: folded - 8 } });
  await expect(page.getByRole('button', { expanded: true })).toHaveCount(0);

  await front.tap();
  await expect(front.getByTestId('countdown')).toHaveCount(0);
  expect((await front.boundingBox())!.height).toBeGreaterThan(2 * folded);
  await expect.poll(timers.running).toBe(0);
});

test('a toast follows the finger, and a short swipe to either side removes it', async ({ phone, page }) => {
  await holdToasts(page);
  await phone.open({ gallery: 'toasts' });
  await queue(page, 'Success');
  await queue(page, 'Notification');

  const finger = await touch(cards(page).first());
  await finger.move({ x: 60 });
  await expect.poll(async () => (await cards(page).first().boundingBox())!.x).toBeGreaterThan(50);
  await finger.lift();
  await expect(cards(page)).toHaveText([/Тобі повідомлення/]);

  await drag(cards(page), { x: -40 });
  await expect(cards(page)).toHaveCount(0);
  await expect(page.getByText('Notifications tapped: 0')).toBeVisible();
});

test('a notification is unfolded from the start, and a double tap runs its action only once', async ({
  phone,
  page,
}) => {
  await holdToasts(page);
  await phone.open({ gallery: 'toasts' });
  await queue(page, 'Notification');
  await expect(cards(page).getByTestId('countdown')).toBeVisible();

  await page.getByRole('button', { expanded: true }).dblclick();
  await expect(cards(page)).toHaveCount(0);
  await expect(page.getByText('Notifications tapped: 1')).toBeVisible();
});

test('a toast keeps clear of the notch', async ({ phone, page }) => {
  await holdToasts(page);
  await phone.open({ gallery: 'toasts' });
  await page.getByRole('switch', { name: 'Notch' }).tap();
  await queue(page, 'Warning');
  const [bar, notch] = [44, 44];
  expect((await cards(page).boundingBox())!.y).toBeGreaterThan(bar + notch);
});
