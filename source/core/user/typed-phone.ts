import { PHONE_NUNBER_LENGTH } from './user.constants';

/**
 * What counts of a text in a phone field. The field begins with the country's code, so a whole number that is pasted or
 * that the keyboard offers lands behind that; and it may come with blanks and brackets, or as it is dialled at home.
 */
export const readTypedPhone = (text: string) =>
  text
    .replace(/[\s()-]/g, '')
    .replace(/^.+(?=\+)/, '')
    .replace(/^\+?(380?)*(?=0\d{9}$)/, '+38')
    .slice(0, PHONE_NUNBER_LENGTH);
