import { bench, expect, report } from './support/bench';
import { loadProbe } from './support/probe';
import { median, slowCpu } from './support/time';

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
