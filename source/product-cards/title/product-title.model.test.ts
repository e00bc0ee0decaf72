import { expect, it } from 'vitest';
import { checkLineBreakOfLastWord, keepUnitsWithFigures } from './product-title.model';

it.each([
  ['Runner Pro 2', 'Runner \nPro 2'],
  ['Runner Pro 22', 'Runner Pro 22'],
  ['Runner X', '\nRunner X'],
  ['X', 'X'],
  ['', ''],
])('keeps a last word of one character on the line of the word before it: %j', (name, broken) => {
  expect(checkLineBreakOfLastWord(name)).toBe(broken);
});

it.each([
  ['Mandry 25 л', 'Mandry 25\u00a0л'],
  ['Pro 2 Trail', 'Pro 2 Trail'],
])('keeps a number and its unit on one line: %j', (name, kept) => {
  expect(keepUnitsWithFigures(name)).toBe(kept);
});
