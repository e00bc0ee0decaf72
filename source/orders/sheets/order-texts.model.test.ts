import { expect, it } from 'vitest';
import { formatPhoneNumber, getProductSimpleDisplayName } from './order-texts.model';

it.each([
  ['+380501234567', '+38 (050) 123 45 67'],
  ['380501234567', '+38 (050) 123 45 67'],
  ['+38 050-123-45-67', '+38 (050) 123 45 67'],
  ['0501234567', '0501234567'],
  ['+38050123456', '+38050123456'],
  ['+3805012345678', '+3805012345678'],
  ['(380) 501234567', '(380) 501234567'],
  ['', ''],
])('writes the phone "%s" as "%s"', (phone, text) => {
  expect(formatPhoneNumber(phone)).toBe(text);
});

it('names a product by its type, or else by its section', () => {
  const line = { type: 'Кросівки', section: 'Взуття', brand: 'Velmor', model: 'Run 2' };
  expect(getProductSimpleDisplayName(line)).toBe('Кросівки Velmor Run 2');
  expect(getProductSimpleDisplayName({ ...line, type: null, brand: '' })).toBe('Взуття Run 2');
});
