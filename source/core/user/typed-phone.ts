import { PHONE_NUNBER_LENGTH } from './user.constants';

/**
 * Returns the phone number in the text of a phone field. The field already starts with the country code, but many
 * customers type or paste the code again after it, or continue with 380…, 80… or 0…, as if they dialled within the
 * country. No real number continues like that after the code, so the extra digits are removed, and so are spaces,
 * hyphens and brackets. `before` is the field's previous text.
 */
export function readTypedPhone(text: string, before = '') {
  const phone = text
    .replace(/[\s()-]/g, '')
    .replace(/^.+(?=\+)/, '')
    .replace(/^\+?(?=(380|80|0)+[1-9]\d{8}$)/, '+38');
  // If the customer deletes the 5 of +38050… to type another digit there, +3800… is left. The 0 after +380 is not an
  // extra digit and must not be removed.
  const isTakenBack = phone.length < before.length;
  return (isTakenBack ? phone : phone.replace(/^\+38(380|80|0)+/, '+380')).slice(0, PHONE_NUNBER_LENGTH);
}
