import type { Locator, Page } from '@playwright/test';
import { fling } from '../../e2e/support/gestures';
import type { Phone } from '../../e2e/support/phone';
import { isAtEnd, type ProductListPage } from '../../e2e/support/product-list';
import { expect, report } from './bench';
import { countFrames, reportFrames, slowCpu } from './time';

/** The seconds are those in which the page's thread really ran, so a busy machine changes them little. */
async function flingThrough(page: Page, scroller: Locator) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readWork = async () =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value;

  const before = await readWork();
  const frames = await countFrames(page, async () => {
    while (!(await isAtEnd(scroller))) await fling({ page, x: 180, y: 650 }, { y: -450 });
  });
  return { frames, seconds: (await readWork()) - before };
}

/** Loads all goods of a list and flings through them, then through as many grey boxes. */
export async function reportFling(phone: Phone, what: string, open: () => Promise<ProductListPage>) {
  const { page } = phone;
  // Pixels, as the chain's server sends them. The shop's drawings would be parsed and painted by the page's own thread.
  await page.setExtraHTTPHeaders({ accept: 'image/png' });
  const list = await open();
  await list.scrollToEnd();
  await list.scrollTo(0);
  await slowCpu(page);
  const goods = await flingThrough(page, list.scroller);

  await phone.open({ gallery: 'grey-boxes' });
  await expect.poll(() => isAtEnd(page.getByTestId('grey-boxes'))).toBe(false);
  const boxes = await flingThrough(page, page.getByTestId('grey-boxes'));

  reportFrames(`in a fling through ${what}`, goods.frames);
  reportFrames('in the same fling over grey boxes', boxes.frames);
  report('work of that fling, to that over grey boxes', goods.seconds / boxes.seconds, { unit: '×' });
}
