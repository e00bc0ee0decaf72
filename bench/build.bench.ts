import { build } from '../scripts/build';
import { bench, report } from './support/bench';
import { timeOpening } from './support/opening';
import { compressedSize, readFiles, reportBytes } from './support/size';
import { slowCpu } from './support/time';

const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);

bench('sizes', async () => {
  const scripts = readFiles(await build('page-production'), '.js');
  reportBytes("the page's scripts, compressed", sum(scripts.map(compressedSize)));
  const bytecode = readFiles(await build('phone'), '.hbc');
  reportBytes("the phone's bundle", sum(bytecode.map(({ length }) => length)));
});

bench('opening', async ({ phone, shop, page }) => {
  await slowCpu(page);
  const ratio = await timeOpening(phone, shop.url, page.locator('#root').getByText(/\S/).first());
  report('from opening the page to the first screen, to an empty page', ratio, { unit: '×' });
});
