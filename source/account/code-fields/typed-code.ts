import { LENGTH_SMS_CODE } from '../../core/user/user.constants';

/**
 * Returns the digits of the code in the text of its field. If the customer has pasted the whole message, it may also
 * contain other numbers.
 */
export const readTypedCode = (text: string) =>
  (/\b\d{3}[\s-]?\d{3}\b/.exec(text)?.[0] ?? text).replace(/\D/g, '').slice(0, LENGTH_SMS_CODE);
