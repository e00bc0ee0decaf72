import type { Page } from '@playwright/test';
import type { Phone } from '../e2e/support/phone';
import { expectScreen } from '../e2e/support/screens';
import type { Shop } from '../e2e/support/shop';
import { atMost } from './support/aims';
import { bench, expect, report } from './support/bench';
import { watchRedraws } from './support/redraws';
import { heapBytes } from './support/size';
import { countSteps } from './support/steps';

const findSize = (page: Page, size: string) => page.getByRole('radio', { name: size });
const findBuying = (page: Page) => page.getByRole('button', { name: 'Додати в кошик', disabled: false });

const countStepsToBuying = (phone: Phone, shop: Shop, open: () => Promise<unknown>) =>
  countSteps(phone, shop, async () => {
    await open();
    await findSize(phone.page, 'XL').first().waitFor();
    await findBuying(phone.page).waitFor();
  });

async function countTwice(shop: Shop) {
  const calls = await shop.calls(/^GET \/(products|sizesGrids|search-service|promotions)/);
  const asked = calls.map(({ path, query }) => path + JSON.stringify(query));
  return asked.length - new Set(asked).size;
}

bench('a product from its card', async ({ phone, shop, page }) => {
  await phone.open({ gallery: 'product-cards' });
  const card = page.getByTestId('sample-plain').getByTestId('product-card');
  await card.scrollIntoViewIfNeeded();
  await phone.waitForQuiet();
  await shop.forgetCalls();
  const steps = await countStepsToBuying(phone, shop, () => card.getByText('1 200 грн').click());
  report('sequential requests until a size can be bought, opened from a card', steps, { aim: 1 });
  await phone.waitForQuiet();
  report('calls made twice until the page is quiet', await countTwice(shop), { aim: 0 });
});

bench('a product from a link', async ({ phone, shop, page }) => {
  await phone.open();
  await expectScreen(page, 'main');
  await phone.waitForQuiet();
  await shop.forgetCalls();
  const steps = await countStepsToBuying(phone, shop, () => phone.openLink(`${shop.url}/ua/product/plain/`));
  report('sequential requests until a size can be bought, opened from a link', steps, { aim: 2 });
});

bench('redraws of the page', async ({ phone, shop, page }) => {
  const countRedraws = await watchRedraws(page);
  await phone.open({ link: `${shop.url}/ua/product/view-360/` });
  await page.getByTestId('pause').waitFor();
  await phone.waitForQuiet();
  const content = page.getByTestId('product-page');
  // The cards further down are drawn when the page is first scrolled near them, so this loop scrolls to each of them
  // before the measurement. A card is also redrawn after it has been visible for a while, because it then loads more
  // pictures. So the measured scroll below never pauses.
  for (const place of await page.getByTestId('card-place').all()) {
    await place.scrollIntoViewIfNeeded();
    await place.getByTestId('product-card').waitFor();
  }
  await content.evaluate((view) => (view.scrollTop = 0));
  await phone.waitForQuiet();
  const scroll = await countRedraws(() =>
    content.evaluate(async (view) => {
      for (let offset = 0; offset < view.scrollHeight; offset += 300) {
        view.scrollTop = offset;
        await new Promise(requestAnimationFrame);
      }
    }),
  );
  expect(scroll.redrawn('ScrollUpButton'), JSON.stringify(scroll.draws)).toBe(1);
  const button = /ScrollUpButton|^(View|Pressable|AnimatedComponent)\b/;
  report(
    'redraws by a scroll to the end while the 360° view turns, besides the up button',
    scroll.redrawn() - scroll.redrawn(button),
    { aim: 0 },
  );

  await content.evaluate((view) => (view.scrollTop = 0));
  const size = await countRedraws(() => findSize(page, 'EUR').nth(2).click());
  report(
    'slides / chips / cards redrawn by choosing a size',
    [
      size.redrawn(/Swiper|Slide|Film/),
      size.redrawn(/^Promotion|Badge/),
      size.redrawn(/^ProductCard|ProductRoundCard|Collection|Similar/),
    ],
    { aim: [0, 0, 0] },
  );
});

bench('memory for product pages', async ({ phone, shop, page }) => {
  bench.setTimeout(300_000);
  await phone.open();
  await expectScreen(page, 'main');
  const visit = async (times: number) => {
    for (let time = 0; time < times; time++) {
      await phone.openLink(`${shop.url}/ua/product/${['rich', 'capsules', 'view-360', 'collection'][time % 4]}/`);
      await expectScreen(page, 'product');
      await page.getByText('Вам може сподобатись').waitFor({ state: 'attached' });
      await phone.waitForQuiet();
      await phone.pressBack();
      await expectScreen(page, 'main');
    }
    return heapBytes(page);
  };
  const afterTwo = await visit(2);
  report('memory after opening and closing 20 product pages, relative to two', (await visit(18)) / afterTwo, {
    unit: '×',
    aim: atMost(1.2),
  });
});
