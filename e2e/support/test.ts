import { expect, test as base, type CDPSession, type Page } from '@playwright/test';
import { phoneBrowser } from '../../playwright.config';
import { Phone, reminded } from './phone';
import { Shop } from './shop';

export { expect };

type Fixtures = { shop: Shop; stage: Shop; phone: Phone; secondPhone: Phone; inspector: CDPSession };
type WorkerFixtures = { pageFolder: string; shops: { shop: Shop; stage: Shop } };

async function lend(shop: Shop, use: (shop: Shop) => Promise<void>) {
  await shop.reset();
  await use(shop);
  expect(await shop.leaks(), "log records with a token or a customer's data").toEqual([]);
}

async function lendPhone(page: Page, shop: Shop, use: (phone: Phone) => Promise<void>) {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  // At every start, unlike `phone.keep`: also at one after the app has emptied its storage.
  await page.addInitScript(keepUnlessKept, reminded());
  await use(new Phone(page, shop));
  expect(errors, 'errors that nothing in the app caught').toEqual([]);
}

/**
 * A browser check of the app:
 *
 *   test('a customer finds his cart again', async ({ phone, shop, page }) => {
 *     await phone.keep({ language: 'ru' });
 *     await shop.rule({ path: '/cart/', delay: 500 });
 *     await phone.open({ link: `${shop.url}/ua/basket/` });
 *     await expect(page.getByText('Корзина')).toBeVisible();
 *     await expect.poll(() => shop.calls('GET /cart/')).toHaveLength(1);
 *   });
 *
 * `shop` is a shop server of this check alone, with fresh data; `stage` a second one, which the app reaches as the
 * stage environment. `secondPhone` asks the same shop as `phone`. What is changed through `inspector`, the browser's own
 * protocol, holds for this check alone. An error that nothing in the app caught fails the check, and so does a log
 * record that tells of a customer.
 */
export const test = base.extend<Fixtures, WorkerFixtures>({
  pageFolder: [async ({}, use) => use(process.env.E2E_PAGE!), { scope: 'worker' }],
  shops: [
    async ({ pageFolder }, use) => {
      const stage = await Shop.start(pageFolder);
      process.env.EXPO_PUBLIC_STAGE_SITE = stage.url;
      const shop = await Shop.start(pageFolder);
      await use({ shop, stage });
      await Promise.all([shop.close(), stage.close()]);
    },
    { scope: 'worker' },
  ],
  shop: ({ shops }, use) => lend(shops.shop, use),
  stage: ({ shops }, use) => lend(shops.stage, use),
  phone: async ({ page, shop }, use) => {
    await lendPhone(page, shop, use);
    // A clock that stands still would be set going only while the next check begins already, and break that one.
    await page.clock.resume();
  },
  secondPhone: async ({ browser, shop }, use) => {
    const context = await browser.newContext(phoneBrowser);
    await lendPhone(await context.newPage(), shop, use);
    await context.close();
  },
  inspector: async ({ page }, use) => {
    const inspector = await page.context().newCDPSession(page);
    await use(inspector);
    // The next check has the same page: what is changed would stay.
    await inspector.detach();
  },
});

/** Runs in each frame of the page, also where there is no storage. */
function keepUnlessKept(values: Record<string, unknown>) {
  try {
    for (const [key, value] of Object.entries(values)) localStorage[key] ??= JSON.stringify(value);
  } catch {}
}
