import { fling } from '../e2e/support/gestures';
import { bench, expect, report } from './support/bench';
import { bundle } from './support/probe';
import { watchRedraws } from './support/redraws';
import { compressedSize, reportBytes } from './support/size';
import { countFrames, reportFrames, slowCpu } from './support/time';

bench('a fling through rows with pictures', async ({ phone, page }) => {
  await phone.open({ gallery: 'picture-list' });
  await page.getByTestId('row-0').waitFor();
  await slowCpu(page);
  const middle = { page, x: 180, y: 650 };
  const frames = await countFrames(page, async () => {
    while (!(await page.getByTestId('row-299').count())) await fling(middle, { y: -550 });
  });
  reportFrames('in a fling through 300 rows', frames);
});

bench('a row that redraws', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  await phone.open({ gallery: 'picture-list' });
  // This placeholder is the last thing that appears by itself.
  await page.getByTestId('row-3').getByTestId('picture-placeholder').waitFor();
  await page.waitForLoadState('networkidle');

  const { redrawn } = await countRedraws(() => page.getByTestId('row-1').getByRole('button').tap());
  expect(redrawn('Row')).toBe(1);
  report('redraws of Icon, Picture and PriceMemo when their row redraws', redrawn(/^(Icon|Picture|Price)$/), {
    aim: 0,
  });
});

bench('the icon set', async () => {
  const [withIcons, without] = await Promise.all([
    bundle('source/components/icons/all-drawings.ts'),
    bundle('source/components/theme/style.constants.ts'),
  ]);
  reportBytes("the icon set in the page's scripts, compressed", compressedSize(withIcons) - compressedSize(without));
});
