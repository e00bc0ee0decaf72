import { LENGTH_SMS_CODE } from '../../core/user/user.constants';

/**
 * Returns the digits of the SMS code that the customer has typed or pasted. A pasted message may also contain other
 * numbers.
 */
export const readTypedCode = (text: string) =>
  (/\b\d{3}[\s-]?\d{3}\b/.exec(text)?.[0] ?? text).replace(/\D/g, '').slice(0, LENGTH_SMS_CODE);
