import { expect, test } from './support/test';

test('the app draws its first screen', async ({ phone, page }) => {
  await phone.open();
  await expect(page.getByText('Zelvora').first()).toBeVisible();
});
