import { PHONE_NUNBER_LENGTH } from '../../core/user/user.constants';

/**
 * What counts of a text in a phone field. The field begins with the country's code, so a whole number that is pasted or
 * that the keyboard offers lands behind that; and it may come written with blanks and brackets.
 */
export const readTypedPhone = (text: string) =>
  text
    .replace(/[\s()-]/g, '')
    .replace(/^.+(?=\+)/, '')
    .slice(0, PHONE_NUNBER_LENGTH);
