import { expect, it } from 'vitest';
import { getMatchingShoesSizes } from './same-size.model';

it.each([
  ['40.5', ['40', '40.5']],
  ['40', ['40', '40.5']],
  ['41', ['41']],
  ['42', []],
  ['UNI', []],
])('takes with %s its whole and half sizes', (size, expected) => {
  expect(getMatchingShoesSizes(['39', '40', '40.5', 'UNI', '41', 'XL'], size)).toEqual(expected);
});
