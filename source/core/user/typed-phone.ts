import { PHONE_NUNBER_LENGTH } from './user.constants';

/**
 * What counts of a text in a phone field. The field begins with the country's code, and many type or paste that once
 * more behind it, or begin as they dial at home: 380…, 80… or 0…; and blanks and brackets may come along. No number goes
 * on like that behind the code. `before` is the text that this one takes the place of.
 */
export function readTypedPhone(text: string, before = '') {
  const phone = text
    .replace(/[\s()-]/g, '')
    .replace(/^.+(?=\+)/, '')
    .replace(/^\+?(?=(380|80|0)+[1-9]\d{8}$)/, '+38');
  // Who takes back the first digit of 050 is about to type another one there.
  const isTakenBack = phone.length < before.length;
  return (isTakenBack ? phone : phone.replace(/^\+38(380|80|0)+/, '+380')).slice(0, PHONE_NUNBER_LENGTH);
}
