import { expect, it } from 'vitest';
import { readTypedPhone } from './typed-phone';

it.each([
  ['', ''],
  ['+', '+'],
  ['+3805', '+3805'],
  ['80 050 123 45 67', '+380501234567'],
  ['+48601234567', '+48601234567'],
  [' 050 123 45 67 ', '+380501234567'],
  ['380 50 123 45 67', '+380501234567'],
  ['+380+380501234567', '+380501234567'],
  ['+38+38 (050) 123-45-67', '+380501234567'],
  ['+3805012345678', '+380501234567'],
  ['+38050 123-45-67', '+380501234567'],
  ['+380050 123-45-67', '+380501234567'],
  ['+380380501234567', '+380501234567'],
])('reads "%s" as "%s"', (text, phone) => {
  expect(readTypedPhone(text)).toBe(phone);
});

it.each([
  ['+380', '380931112233', '+380931112233'],
  ['+380', '80931112233', '+380931112233'],
  ['+380', '0931112233', '+380931112233'],
  ['+380', '+380931112233', '+380931112233'],
  ['+380', '381112233', '+380381112233'],
  // One digit is missing, so the result must not look like a complete number.
  ['+380', '050123456', '+38050123456'],
  ['+38', '380931112233', '+380931112233'],
  ['+38', '80931112233', '+380931112233'],
  ['+38', '0931112233', '+380931112233'],
])('with "%s" in the field, typing or pasting "%s" results in "%s"', (start, text, phone) => {
  expect([...text].reduce((before, digit) => readTypedPhone(before + digit, before), start)).toBe(phone);
  expect(readTypedPhone(start + text, start)).toBe(phone);
});

it('lets the customer correct the first digit after +380', () => {
  const rest = readTypedPhone('+38001234567', '+380401234567');
  expect(readTypedPhone(rest.replace('+380', '+3805'), rest)).toBe('+380501234567');
});
