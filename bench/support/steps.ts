import type { Phone } from '../../e2e/support/phone';
import type { Shop } from '../../e2e/support/shop';

/** Longer than all that the app does between two requests. */
const SLOW = 3000;

/** How many of the shop's answers, each of them late, pass one behind another until an action has ended. */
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
