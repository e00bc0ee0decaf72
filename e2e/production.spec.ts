import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from '../scripts/build';
import { Shop } from './support/shop';
import { expect, test } from './support/test';

const holdsGallery = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.js'))
    .some((name) => readFileSync(join(folder, name), 'utf8').includes('GalleryScreen'));

test("the customers' build can't be steered and holds no gallery", async ({ page }) => {
  test.slow();
  const folder = await build('page-production');
  expect([holdsGallery(process.env.E2E_PAGE!), holdsGallery(folder)]).toEqual([true, false]);

  const shop = await Shop.start(folder);
  try {
    await page.goto(`${shop.url}/?gallery`);
    await expect.poll(() => shop.calls(/\/configuration\//)).not.toEqual([]);
    expect(await page.evaluate(() => 'phone' in window)).toBe(false);
  } finally {
    await shop.close();
  }
});
