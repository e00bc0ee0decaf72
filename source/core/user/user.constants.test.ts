import { expect, it } from 'vitest';
import * as constants from './user.constants';

// Several patterns are looser or stricter than they look. The server and the forms rely on that.
it.each([
  ['REGEX_PHONE', ['+380501234567'], ['380501234567', '+3805012345678', '+380 50 123 45 67']],
  [
    'REGEX_EMAIL',
    ['o.shevchuk@mail.com.ua', 'a,b;c@mail.store'],
    ['Olena@mail.com', 'olena@mail.museum', 'o@mail.com'],
  ],
  ['REGEX_EMAIL_WITH_UPPER', ['Olena@Mail.com', 'hello olena@mail.com'], ['olena@mail.store', 'olena@mail.com ']],
  ['REGEX_CYRILLIC_LATIN_DASH', ["Дем'яненко-Ґалаґан", 'Ёлкина', 'Smith'], ['Анна Марія', 'Дем’яненко', '']],
  ['REGEX_HOUSE', ['12Б', '12-14', 'к.(2)'], ['', '123456', '12/1']],
  ['REGEX_SERIES', ['КВ', 'серія КВ'], ['кв', 'ІЇ']],
  ['REGEX_PASSPORT_NUMBER', ['123456', '№ 1234567'], ['12345', '123 456']],
  ['REGEX_ID_CARD_NUMBER', ['123456789'], ['12345678']],
  ['REGEX_PRODUCT_BARCODE', ['123456', '4820000000000'], ['12345', '48200000000001', '482 0000']],
  ['REGEX_OTP_CODE', ['012345'], ['12345', '1234567', 'a12345']],
] as const)('%s accepts and rejects the expected strings', (name, accepted, refused) => {
  for (const text of accepted) expect(text).toMatch(constants[name]);
  for (const text of refused) expect(text).not.toMatch(constants[name]);
});
