import { ShopDataPage } from '../e2e/support/shop-data';
import { bench, expect, report } from './support/bench';
import { loadProbe } from './support/probe';
import { watchRedraws } from './support/redraws';
import { median, slowCpu } from './support/time';

bench('a growing list and a heart', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  const data = new ShopDataPage(phone);
  await data.open();
  await page.waitForLoadState('networkidle');

  // A row is drawn again only if it is given another record.
  const growth = await countRedraws(async () => {
    await data.press('More');
    await expect(data.fact('shown')).toHaveText('40');
  });
  expect(growth.mounted('ProductRow')).toBe(10);
  report('product records replaced when a list grows from 30 to 40', growth.redrawn('ProductRow'), { aim: 0 });

  await data.press('All');
  await expect(data.fact('shown')).not.toHaveText('40');
  const tap = await countRedraws(async () => {
    await data.heart('plain').click();
    await expect(data.fact('favourites count')).toHaveText('1');
  });
  report(`hearts redrawn when one of ${await data.fact('shown').innerText()} is tapped`, tap.redrawn('Heart'), {
    aim: 1,
  });
});

bench('the check of a page', async ({ shop, page }) => {
  const text = await (await fetch(`${shop.url}/api/filters-service/?limit=68&language=ua`)).text();
  const probe = await loadProbe<typeof import('./catalog-data.probe')>(page, shop.url, 'bench/catalog-data.probe.ts');
  await slowCpu(page);
  const ratio = await median(() => probe.evaluate(({ timeCheck }, text) => timeCheck(text), text));
  report('checking a page of 68 products, to parsing its text', ratio, { unit: '×' });
});

bench('the loads of the start', async ({ phone, shop, page }) => {
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  await phone.open();
  await expect.poll(() => shop.calls('GET /users/101/')).not.toHaveLength(0);
  await page.waitForLoadState('networkidle');

  const calls = (await shop.calls(/^GET /)).filter(({ query }) => 'language' in query);
  const addresses = new Set(calls.map(({ path, query }) => path + JSON.stringify(query)));
  report('requests of the start / addresses that they name', [calls.length, addresses.size], {
    aim: { text: 'the same', isMet: calls.length === addresses.size },
  });
});
