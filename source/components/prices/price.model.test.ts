import { expect, it } from 'vitest';
import { getPriceTexts, separatorThousands } from './price.model';

it.each([
  [999, '999'],
  [1299, '1 299'],
  ['12345678', '12 345 678'],
  [-1500, '-1 500'],
  [1234.5678, '1 234.5 678'],
  [0, '0'],
  [undefined, ''],
])('writes %s as "%s"', (value, text) => {
  expect(separatorThousands(value)).toBe(text);
});

it.each([
  [12990, 9990, { main: '9 990', old: '12 990' }],
  [1234.5, 999.99, { main: '999', old: '1 234.5' }],
  [NaN, 990, { main: '990', old: '' }],
  [1234.5, 0, { main: '1 234.5' }],
  [1299, 1299, { main: '1 299' }],
  [1299, NaN, { main: '1 299' }],
  [null, null, { main: '0' }],
])('shows the price %s with the sale price %s as %j', (price, salePrice, texts) => {
  expect(getPriceTexts(price, salePrice)).toEqual(texts);
});
