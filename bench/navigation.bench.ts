import type { Page } from '@playwright/test';
import type { Phone } from '../e2e/support/phone';
import { expectScreen, findBadge, findTab } from '../e2e/support/screens';
import type { Shop } from '../e2e/support/shop';
import { atMost } from './support/aims';
import { bench, expect, report } from './support/bench';
import { benchModules } from './support/modules';
import { timeOpening } from './support/opening';
import { watchRedraws } from './support/redraws';
import { loadedScriptBytes, reportBytes } from './support/size';
import { countFrames, reportFrames, slowCpu } from './support/time';

const findBar = (page: Page) => page.getByTestId('tab-bar');

/**
 * Opens the app and waits until the tabs are visible. Only the scripts that the HTML page names can load, so this fails
 * if the tabs need any other script.
 */
async function openOnlyTabs(phone: Phone, shop: Shop) {
  const { page } = phone;
  const html = await (await fetch(shop.url)).text();
  await page.route('**/*.js', (route) => {
    if (html.includes(new URL(route.request().url()).pathname)) return route.continue();
  });
  await Promise.race([phone.open(), expect(findBar(page)).toBeVisible()]);
  await expect(findBar(page)).toBeVisible();
}

bench('the work until the tabs appear', async ({ browser, shop }) => {
  report("work of the page's thread until the tabs appear", await timeOpening(browser, shop, 'tab-bar'), {
    unit: 'ms',
  });
});

bench('the requests of a cold start', async ({ phone, shop, page }) => {
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  await phone.open();
  await expect(findBadge(page, 'cartTab')).toBeVisible();
  // This is the last request of the profile, whose tab is created after the first screen.
  await expect.poll(() => shop.calls(/^GET \/discountCard\/bonuses\//)).toHaveLength(1);
  await phone.waitForQuiet();

  const calls = (await shop.calls()).filter(({ headers }) => headers.mobile);
  const addresses = new Set(calls.map(({ method, path, query }) => `${method} ${path} ${JSON.stringify(query)}`));
  report("requests of a customer's cold start", calls.length, {
    aim: { text: `${addresses.size}, one for each URL`, isMet: calls.length === addresses.size },
  });
});

bench('the script before the tabs', async ({ phone, shop, page }) => {
  await page.addInitScript(() => performance.setResourceTimingBufferSize(1000));
  await openOnlyTabs(phone, shop);
  reportBytes('script loaded before the tabs are drawn, compressed', await loadedScriptBytes(page), {
    aim: atMost(650),
  });
});

benchModules('the modules before the tabs', async ({ phone, shop, modulesRun }) => {
  await openOnlyTabs(phone, shop);
  report('modules run before the tabs', (await modulesRun()).length, { aim: atMost(800) });
});

bench('the tab bar while the reference data arrive', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  const { promise: isReleased, resolve: release } = Promise.withResolvers<void>();
  await page.route('**/api/**', (route) => isReleased.then(() => route.continue()));
  await phone.open();
  await expectScreen(page, 'main');

  const { redrawn } = await countRedraws(() => {
    release();
    return page.waitForLoadState('networkidle');
  });
  report('redraws of the tab bar while the reference data arrive', redrawn(/^TabBar$|TabIcon$|Badge$/), { aim: 0 });
});

bench('opening a screen and changing the tab', async ({ phone, page }) => {
  await phone.open();
  await expectScreen(page, 'main');
  await page.waitForLoadState('networkidle');
  await slowCpu(page);

  const push = await countFrames(page, async () => {
    await phone.openLink('/?appSupport');
    await expect(page.getByTestId('screen-supportScreen')).toBeVisible();
  });
  reportFrames('while a screen opens', push);
  await phone.pressBack();

  const changes = await countFrames(page, async () => {
    for (const [tab, route] of [
      ['cartTab', 'basket'],
      ['profileTab', 'profile'],
      ['indexTab', 'main'],
    ] as const) {
      await findTab(page, tab).tap();
      await expect(page.getByTestId(`screen-${route}`)).toBeVisible();
    }
  });
  reportFrames('while the tab is changed three times', changes);
});
