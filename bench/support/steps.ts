import type { Phone } from '../../e2e/support/phone';
import type { Shop } from '../../e2e/support/shop';

/** The delay of the answers, which is longer than anything that the app does between two requests. */
const SLOW = 3000;

/**
 * Returns the number of sequential requests in an action: how many delayed answers it has to wait for, one after
 * another.
 */
export async function countSteps({ page }: Phone, shop: Shop, action: () => Promise<unknown>) {
  // Unlike scripts and pictures, calls end with a slash; only the barcode's does not.
  for (const path of ['/*call/', '/discountCard/barcode']) await shop.rule({ path, delay: SLOW });
  let start: number | undefined;
  void page.waitForRequest('**/api/**').then(() => (start = Date.now()));
  await action();
  const steps = start === undefined ? 0 : Math.floor((Date.now() - start) / SLOW);
  await shop.removeRules();
  return steps;
}
