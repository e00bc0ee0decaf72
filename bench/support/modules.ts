import { existsSync } from 'node:fs';
import { Shop } from '../../e2e/support/shop';
import { build } from '../../scripts/build';
import { bench } from './bench';

type Watched = { modulesRun: string[] };

/**
 * `bench` on a build whose modules go by their paths. `modulesRun` gives those that have run since the app was opened:
 * all of them, or those whose path begins as given.
 *
 *   benchModules('the search', async ({ phone, page, modulesRun }) => {
 *     await phone.open();
 *     await expectScreen(page, 'main');
 *     report('modules of the results run at the start', (await modulesRun('source/search/results/')).length, { aim: 0 });
 *   });
 *
 * The paths make that build larger, so sizes and times are not measured on it.
 */
export const benchModules = bench.extend<{ modulesRun: (path?: string) => Promise<string[]> }>({
  shop: async ({}, use) => {
    const shop = await Shop.start(await build('page-with-paths'));
    await use(shop);
    await shop.close();
  },
  modulesRun: async ({ page }, use) => {
    await page.addInitScript(listenToBundler);
    await use(async (path = '') => {
      // A slip of the pen would read as "none has run".
      if (path && !existsSync(path)) throw new Error(`There is no ${path}`);
      const all = await page.evaluate(() => (window as unknown as Watched).modulesRun);
      return all.filter((module) => module.startsWith(path));
    });
  },
});

/** Each module is handed to the bundler's `__d` as a function, which is called at its first use. Runs in the page. */
function listenToBundler() {
  type Define = (factory: (...given: unknown[]) => void, path: string, ...rest: unknown[]) => void;
  const run: string[] = ((window as unknown as Watched).modulesRun = []);
  let define: Define;

  const defineWatched: Define = (factory, path, ...rest) =>
    define(
      (...given) => {
        run.push(path);
        factory(...given);
      },
      path,
      ...rest,
    );
  Object.defineProperty(window, '__d', { get: () => defineWatched, set: (own: Define) => (define = own) });
}
