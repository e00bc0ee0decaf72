import { test } from '../../e2e/support/test';
import { joinFigures, judge, type Aim } from './aims';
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

type RowOptions = { unit?: string; aim?: Aim };

const round = (figure: number) => Number(figure.toFixed(figure < 100 ? 2 : 0));

/**
 * Adds a row to the table. The value is a figure, several figures, which are shown as "3 / 1", or a string. It is
 * followed by the `unit` ("ms", "×"), the `aim`, and whether the figures, rounded as in the table, meet the aim.
 */
export function report(name: string, value: number | number[] | string, { unit = '', aim }: RowOptions = {}) {
  const figures = typeof value === 'string' ? [] : [value].flat().map(round);
  const row: Row = {
    name,
    figure: `${typeof value === 'string' ? value : joinFigures(figures)} ${unit}`.trimEnd(),
    aim: aim === undefined ? undefined : judge(figures, aim),
  };
  test
    .info()
    .attachments.push({ name: 'row', contentType: 'application/json', body: Buffer.from(JSON.stringify(row)) });
}
