import { expect, it } from 'vitest';
import { checkLineBreakOfLastWord } from './product-title.model';

it.each([
  ['Runner Pro 2', 'Runner \nPro 2'],
  ['Runner Pro 22', 'Runner Pro 22'],
  ['Runner X', '\nRunner X'],
  ['X', 'X'],
  ['', ''],
])('keeps a last letter with the word before it: %j', (name, broken) => {
  expect(checkLineBreakOfLastWord(name)).toBe(broken);
});
