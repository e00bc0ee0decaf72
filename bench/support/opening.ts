import type { Locator, Page } from '@playwright/test';
import type { Phone } from '../../e2e/support/phone';
import { median } from './time';

/** The shop answers an address that it does not know with a page that only shows the address. */
export const openEmptyPage = (page: Page, site: string) => page.goto(`${site}/empty`);

/** From opening the app until something is to be seen, as a ratio to the same for an empty page. */
export async function timeOpening(phone: Phone, site: string, sight: Locator) {
  const { page } = phone;
  const timeUntil = (open: () => Promise<unknown>, sight: Locator) =>
    median(async () => {
      await page.goto('about:blank');
      await open();
      // Waiting for an element looks ever more seldom; the page knows when it came.
      return sight.evaluate((element) => (window as unknown as Timed).arrivals.get(element)!);
    });

  await page.addInitScript(noteArrivals);
  const empty = await timeUntil(() => openEmptyPage(page, site), page.locator('body'));
  return (await timeUntil(() => phone.open(), sight)) / empty;
}

type Timed = { arrivals: WeakMap<Element, number> };

function noteArrivals() {
  const arrivals = ((window as unknown as Timed).arrivals = new WeakMap());
  new MutationObserver(() => {
    const now = performance.now();
    for (const element of document.querySelectorAll('*')) if (!arrivals.has(element)) arrivals.set(element, now);
  }).observe(document, { childList: true, subtree: true });
}
