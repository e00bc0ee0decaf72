import { ProfileFormPage } from '../e2e/support/profile-form';
import { Purchase } from '../e2e/support/purchase';
import { atMost } from './support/aims';
import { bench, report } from './support/bench';
import { benchModules } from './support/modules';
import { heapBytes, loadedScriptBytes, reportBytes } from './support/size';
import { countSteps } from './support/steps';
import { slowCpu } from './support/time';

benchModules('the modules of the home screen', async ({ phone, shop, page, modulesRun }) => {
  await slowCpu(page);
  await new Purchase(phone, shop).stretches.home();
  report('modules run until the home screen can be used', (await modulesRun()).length, { aim: atMost(1200) });
});

bench('the script of the home screen', async ({ phone, shop, page }) => {
  await page.addInitScript(() => performance.setResourceTimingBufferSize(1000));
  await slowCpu(page);
  await new Purchase(phone, shop).stretches.home();
  reportBytes('script loaded until the home screen can be used, compressed', await loadedScriptBytes(page), {
    aim: atMost(975),
  });
});

/** The parts of a purchase that only open a screen. */
const screens = ['home', 'list', 'filters', 'product', 'cart', 'checkout', 'profile'];

bench('the requests of a purchase', async ({ phone, shop, page }) => {
  bench.slow();
  await slowCpu(page);
  for (const [name, walk] of Object.entries(new Purchase(phone, shop).stretches)) {
    if (!screens.includes(name)) {
      await walk();
      continue;
    }
    const steps = await countSteps(phone, shop, walk);
    report(`sequential calls until a purchase's screen "${name}" can be used`, steps, { aim: atMost(2) });
  }
});

bench('repeated requests of a purchase', async ({ phone, shop }) => {
  bench.slow();
  for (const walk of Object.values(new Purchase(phone, shop).stretches)) {
    await walk();
    await phone.waitForQuiet();
  }
  const twice: string[] = [];
  let known = new Set<string>();
  for (const { method, path, query } of await shop.calls(/^\w+ (?!\/(img|_expo|fonts|logs)\/)/)) {
    const address = `${path} ${JSON.stringify(query)}`;
    if (method !== 'GET') known = new Set();
    else if (known.has(address)) twice.push(address);
    // These two URLs may repeat: the bank may change an order at any time, and each screen with tiles loads its own
    // tiles.
    else if (path !== '/orders-service/' && path !== '/catalogFilters/') known.add(address);
  }
  report('URLs that a purchase loads again although nothing was changed in between', twice.length, { aim: 0 });
});

bench('the memory of five purchases', async ({ phone, shop, page }) => {
  bench.setTimeout(600_000);
  const { home, ...ways } = new Purchase(phone, shop).stretches;
  await home();
  const sizes: number[] = [];
  for (let i = 0; i < 5; i++) {
    for (const walk of Object.values(ways)) await walk();
    await new ProfileFormPage(phone, shop).signOut();
    await phone.waitForQuiet();
    // Resets the shop, because a personal promocode can be used only once.
    await shop.reset();
    sizes.push(await heapBytes(page));
  }
  report('memory after five purchases, relative to that after one', sizes.at(-1)! / sizes[0]!, {
    unit: '×',
    aim: atMost(1.2),
  });
});
