import { expect, it } from 'vitest';
import { readTypedPhone } from './typed-phone';

it.each([
  ['', ''],
  ['+', '+'],
  ['+3805', '+3805'],
  [' 0501234567 ', '0501234567'],
  ['+380+380501234567', '+380501234567'],
  ['+38+38 (050) 123-45-67', '+380501234567'],
  ['+3805012345678', '+380501234567'],
])('reads "%s" as "%s"', (text, phone) => {
  expect(readTypedPhone(text)).toBe(phone);
});
