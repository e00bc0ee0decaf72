import { expect, it } from 'vitest';
import { getEuroSizeText } from './euro-size.model';

it.each([
  ['42', 'EUR 42'],
  ['D38', 'EUR D38'],
  ['Small', 'EUR Small'],
  ['XXXXL', 'EUR XXXXL'],
  ['XXXXXL', 'XXXXXL'],
  ['one size', 'one size'],
  ['One size', 'One size'],
  ['26.5', null],
  ['', null],
  [null, null],
])('shows the European size %j of size 26.5 as %j', (euroSize, text) => {
  expect(getEuroSizeText('26.5', { intersectionsEuro: { '26.5': euroSize } })).toBe(text);
});

it('shows no European size without a size grid', () => {
  expect(getEuroSizeText('M', null)).toBeNull();
});
