import { expect, it } from 'vitest';
import { readTypedCode } from './typed-code';

it.each([
  ['12', '12'],
  ['1234567', '123456'],
  ['12-34-56', '123456'],
  ['Zelvora 24: код 123456. Дійсний 3 хвилини', '123456'],
  ['Zelvora 24: код 123 456', '123456'],
])('reads the SMS code in "%s" as "%s"', (text, code) => {
  expect(readTypedCode(text)).toBe(code);
});
