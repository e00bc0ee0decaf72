// Log records say what happened, but contain no private data of the customer. Callers log only ids and field names. The
// masking is a safety net for private data that slips into a message, a URL or an operation's arguments.

const HIDDEN = '***';

const privateKey =
  /token|authorization|password|phone|mail|^name$|surname|middleName|subscriberName|birth|address|street|house|flat|card|barcode|comment/i;

/** Longer texts are cut: a link can contain text of any length, but this much is enough to find any fault. */
const LONGEST_TEXT = 2000;

const WORD_SIGN = /[^\s"'\\/?&=:,()]/;
const PHONE_SIGN = /[\d\s()+-]/;
const WORDS = new RegExp(`${WORD_SIGN.source}+`, 'g');

// Masks tokens, e-mails, phone numbers and birthdays, also URL-encoded ones. E-mails are searched for word by word,
// because a pattern for a whole e-mail would be slow: it would start again at each letter of a long word.
const mask = (text: string) =>
  text
    .replace(/([?&]token=|\bToken )[^&\s"\\]+/gi, `$1${HIDDEN}`)
    .replace(WORDS, (word) => (/.(?:@|%40)./.test(word) ? HIDDEN : word))
    .replace(/(?:\+|%2B|\b)(?:38)?0[\s(-]*\d{2}[\s)-]*\d{3}[\s-]*\d{2}[\s-]*\d{2}\b/gi, HIDDEN)
    .replace(/\b\d{2}\.\d{2}\.(?:19|20)\d{2}\b/g, HIDDEN);

/**
 * Removes the last word of a cut text and the digits before it, because the patterns don't recognise half an e-mail or
 * half a phone number.
 */
function dropOpenEnd(text: string) {
  let end = text.length;
  for (const sign of [WORD_SIGN, PHONE_SIGN]) while (sign.test(text.charAt(end - 1))) end--;
  return text.slice(0, end);
}

export const maskPrivateData = (text: string) =>
  text.length > LONGEST_TEXT ? `${dropOpenEnd(mask(text.slice(0, LONGEST_TEXT)))}…` : mask(text);

function hideValue(key: string, value: unknown) {
  if (value === null || typeof value === 'boolean') return value;
  // If the server refuses a request, the error's `data` is the server's reply, which may contain private data.
  if (privateKey.test(key) || (key === 'data' && typeof value === 'string')) return HIDDEN;
  return typeof value === 'string' ? maskPrivateData(value) : value;
}

export function toLogJson(value: unknown): string {
  try {
    return JSON.stringify(value, hideValue) ?? String(value);
  } catch {
    return '[no JSON]'; // A circular reference, for example. Logging never throws.
  }
}
