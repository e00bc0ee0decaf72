import { test } from '../../e2e/support/test';
import type { Row } from './table';

export { expect } from '../../e2e/support/test';

/**
 * A measurement is written like a browser check, with the same `phone`, `shop` and `page`, and reports rows:
 *
 *   bench('a heart', async ({ phone, page }) => {
 *     const countRedraws = await watchRedraws(page);
 *     await phone.open({ gallery: true });
 *     const { redrawn } = await countRedraws(() => tapHeart(page));
 *     report('cards redrawn by one heart', redrawn('ProductCard'), { aim: 1 });
 *   });
 */
export const bench = test;

/** Adds a row to the table. `unit` follows the figure ("ms", "×"); `aim` stands beside it. */
export function report(
  name: string,
  value: number | string,
  { unit = '', aim }: { unit?: string; aim?: number | string } = {},
) {
  const figure = typeof value === 'number' ? Number(value.toFixed(value < 100 ? 2 : 0)) : value;
  const row: Row = { name, figure: `${figure} ${unit}`.trimEnd(), aim: aim === undefined ? '' : `aim: ${aim}` };
  test
    .info()
    .attachments.push({ name: 'row', contentType: 'application/json', body: Buffer.from(JSON.stringify(row)) });
}
