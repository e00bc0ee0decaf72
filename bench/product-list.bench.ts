import type { Locator } from '@playwright/test';
import { holdAnswer } from '../e2e/support/late-answer';
import type { Phone } from '../e2e/support/phone';
import { GOODS_REQUEST, isAtEnd, ProductListPage } from '../e2e/support/product-list';
import { atMost } from './support/aims';
import { bench, expect, report } from './support/bench';
import { reportFling } from './support/fling';
import { watchRedraws } from './support/redraws';
import { heapBytes } from './support/size';

const ROW_HEIGHT = 295;

async function openList(phone: Phone) {
  const list = new ProductListPage(phone);
  await list.open();
  await phone.page.getByTestId('top-sales-row').waitFor();
  await phone.page.waitForLoadState('networkidle');
  return list;
}

bench('a fling through all goods', async ({ phone }) => {
  bench.setTimeout(600_000);
  await reportFling(phone, 'all goods', () => openList(phone), { scriptAim: atMost(2.6) });
});

bench('what a reused card draws', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  const list = await openList(phone);
  await list.scrollToEnd();
  // Behind the piles and the lines, and with all the cards that the list needs.
  await list.scrollTo(20 * ROW_HEIGHT);
  await list.scrollSteadily(10, ROW_HEIGHT);

  const { mounted, redrawn } = await countRedraws(() => list.scrollSteadily(50, ROW_HEIGHT));
  const drawn = (name?: string) => mounted(name) + redrawn(name);
  const perCard = (name?: string) => drawn(name) / drawn('ProductCard');
  report('components drawn for a card, 50 rows at one a frame', perCard(), { aim: atMost(62) });
  report('Pressables / pagers among them', [perCard('Pressable'), perCard('PagedScrollView')], { aim: [0, 0] });
});

bench('what redraws a card', async ({ phone, page }) => {
  const countRedraws = await watchRedraws(page);
  const list = await openList(phone);

  const heart = page.getByTestId('product-card').first().getByTestId('heart');
  const tap = await countRedraws(async () => {
    await heart.tap();
    await expect(heart).toBeChecked();
  });
  report('cards / hearts redrawn by one heart', [tap.redrawn('ProductCard'), tap.redrawn('Heart')], {
    aim: atMost(1, 1),
  });

  const more = await holdAnswer(page, 'GET', GOODS_REQUEST);
  await list.scrollTo(2000);
  await more.isMade;
  const growth = await countRedraws(() => more.deliver());
  report('cards drawn by ten more goods', growth.redrawn('ProductCard') + growth.mounted('ProductCard'), {
    aim: atMost(10),
  });

  // A single step may happen to reach two rows, or none.
  const [start, rows] = [2295, 10];
  await list.scrollTo(start);
  const steps = await countRedraws(async () => {
    for (let row = 1; row <= rows; row++) await list.scrollTo(start + row * ROW_HEIGHT);
  });
  const drawn = steps.redrawn('ProductCard') + steps.mounted('ProductCard');
  report('cards drawn by scrolling on by one row of two, mean of ten rows', drawn / rows, { aim: 2 });
});

bench('all goods in memory', async ({ phone, page }) => {
  bench.setTimeout(600_000);
  const list = await openList(phone);
  let previewsOutOfView = 0;
  const scrollOn = async () => {
    await list.scrollTo((await list.getOffset()) + 600);
    previewsOutOfView += await countPreviewsOutOfView(list.scroller);
  };
  const scrollThrough = async () => {
    while ((await page.getByTestId('more-goods').count()) || !(await isAtEnd(list.scroller))) await scrollOn();
  };

  await list.press('Only 30');
  await expect(page.getByTestId('products-count')).toHaveText('30 товарів');
  await scrollThrough();
  const thirty = await heapBytes(page);

  await list.scrollTo(0);
  await list.press('All goods');
  await expect(page.getByTestId('more-goods')).toHaveCount(1);
  await scrollThrough();
  report('memory after all cards, to that after 30', (await heapBytes(page)) / thirty, { unit: '×' });

  // Previews begin only in a list that stands still.
  await list.scrollTo(0);
  await page.getByTestId('preview-360-frames').first().waitFor();
  previewsOutOfView += await countPreviewsOutOfView(list.scroller);
  await scrollOn();
  await scrollOn();
  report('360 previews that load or turn out of view', previewsOutOfView, { aim: 0 });
});

const countPreviewsOutOfView = (scroller: Locator) =>
  scroller.evaluate((list) => {
    const { top, bottom } = list.getBoundingClientRect();
    return [...list.querySelectorAll('[data-testid=preview-360-frames]')]
      .map((frames) => frames.closest('[data-testid=product-card]')!.parentElement!.getBoundingClientRect())
      .filter((row) => row.bottom <= top || row.top >= bottom).length;
  });
