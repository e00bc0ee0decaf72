import { expect, it } from 'vitest';
import { getMatchingShoesSizes } from './same-size.model';

it.each([
  ['40.5', ['40', '40.5']],
  ['40', ['40', '40.5']],
  ['41', ['41']],
  ['42', []],
  ['UNI', []],
])('for size %s, returns the whole and half sizes %j', (size, expected) => {
  expect(getMatchingShoesSizes(['39', '40', '40.5', 'UNI', '41', 'XL'], size)).toEqual(expected);
});
