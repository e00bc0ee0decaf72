import { bench, expect, report } from './support/bench';
import { watchRedraws } from './support/redraws';

bench('a toast counts down', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  await phone.open({ gallery: 'toasts' });
  await page.getByRole('button', { name: 'Success' }).tap();

  const ring = page.getByRole('alert').locator('circle');
  const emptied = () => ring.evaluate((circle) => parseFloat(getComputedStyle(circle).strokeDashoffset));
  await expect.poll(emptied).toBeGreaterThan(2);
  // Waits until half of the ring is empty, which takes three seconds.
  const { redrawn } = await countRedraws(() => expect.poll(emptied, { intervals: [100] }).toBeGreaterThan(25));
  report('components redrawn while a toast counts down', redrawn(), { aim: 0 });
});
