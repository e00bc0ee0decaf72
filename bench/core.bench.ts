import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { bench, report } from './support/bench';
import { openEmptyPage } from './support/opening';
import { bundle, loadProbe, withoutJit } from './support/probe';
import { watchRedraws } from './support/redraws';
import { median } from './support/time';

bench.use(withoutJit);

const openProbe = (page: Page, site: string) =>
  loadProbe<typeof import('./core.probe')>(page, site, 'bench/core.probe.tsx');

bench('a request', async ({ page, shop }) => {
  const probe = await openProbe(page, shop.url);
  const ratio = await probe.evaluate(({ timeRequest }) => timeRequest(60));
  report('the request function for 60 products, to parsing their text, without JIT', ratio, { unit: '×' });
});

bench('25 stores with 20 readers each', async ({ page, shop }) => {
  const countRedraws = await watchRedraws(page);
  const probe = await openProbe(page, shop.url);
  await probe.evaluate(({ drawTree }) => drawTree(25, 20));

  const signIn = () => probe.evaluate(({ setSession }) => setSession({ id: 101, role: 'user', token: 'seed-token-a' }));
  const loadSettings = () => probe.evaluate(({ getSettings }) => getSettings());
  for (const [cause, change, reader] of [
    ['a changed session', signIn, 'SessionReader'],
    ['arriving settings', loadSettings, 'SettingsReader'],
  ] as const) {
    const { redrawn } = await countRedraws(change);
    const figure = `${redrawn(reader)} / ${redrawn() - redrawn(reader)}`;
    report(`redraws by ${cause} among 500 readers: its own / others`, figure, { aim: '20 / 0' });
  }
});

bench('the messages', async ({ page, shop }) => {
  const script = await bundle('source/core/messages.ts');
  const text = JSON.stringify(JSON.parse(readFileSync('source/core/messages.uk.json', 'utf8')));
  await openEmptyPage(page, shop.url);

  const ratio = await median(() =>
    page.evaluate(
      ({ script, text }) => {
        const timeMany = (work: () => unknown) => {
          const start = performance.now();
          for (let run = 0; run < 20; run++) work();
          return performance.now() - start;
        };
        // Another text each time, or the engine would remember its work.
        return timeMany(() => new Function(`${script};${Math.random()}`)()) / timeMany(() => JSON.parse(text));
      },
      { script, text },
    ),
  );
  report('compiling and activating the messages, to parsing their text, without JIT', ratio, { unit: '×' });
});
