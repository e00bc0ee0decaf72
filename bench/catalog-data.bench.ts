import { bench, expect, report } from './support/bench';
import { loadProbe } from './support/probe';
import { median, slowCpu } from './support/time';

bench('checking a page of products', async ({ shop, page }) => {
  const text = await (await fetch(`${shop.url}/api/filters-service/?limit=68&language=ua`)).text();
  const probe = await loadProbe<typeof import('./catalog-data.probe')>(page, shop.url, 'bench/catalog-data.probe.ts');
  await slowCpu(page);
  const ratio = await median(() => probe.evaluate(({ timeCheck }, text) => timeCheck(text), text));
  report('time to check a page of 68 products, relative to parsing its JSON', ratio, { unit: '×' });
});

bench('the requests of the start', async ({ phone, shop, page }) => {
  await phone.keep({ PHPSESSID: 'seed-token-a' });
  await phone.open();
  await expect.poll(() => shop.calls('GET /users/101/')).not.toHaveLength(0);
  await page.waitForLoadState('networkidle');

  const calls = (await shop.calls(/^GET /)).filter(({ query }) => 'language' in query);
  const addresses = new Set(calls.map(({ path, query }) => path + JSON.stringify(query)));
  report('requests of the start / different URLs among them', [calls.length, addresses.size], {
    aim: { text: 'equal', isMet: calls.length === addresses.size },
  });
});
