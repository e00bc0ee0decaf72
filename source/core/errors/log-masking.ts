// What leaves the phone for the log tells what happened, never whom it happened to. Callers log ids and names of
// fields; this is the net below them, for what slips into a message, an address or an operation's arguments.

const HIDDEN = '***';

const privateKey =
  /token|authorization|password|phone|mail|^name$|surname|middleName|subscriberName|birth|address|street|house|flat|card|barcode|comment/i;

/** A link can bring a text of any length; no fault needs more than this to be found. */
const LONGEST_TEXT = 2000;

const WORD_SIGN = /[^\s"'\\/?&=:,()]/;
const PHONE_SIGN = /[\d\s()+-]/;
const WORDS = new RegExp(`${WORD_SIGN.source}+`, 'g');

// A token, an e-mail, a phone and a birthday, also as they stand in an address. E-mails are sought word by word: one
// pattern for a whole e-mail would begin anew at each letter of a long word.
const mask = (text: string) =>
  text
    .replace(/([?&]token=|\bToken )[^&\s"\\]+/gi, `$1${HIDDEN}`)
    .replace(WORDS, (word) => (/.(?:@|%40)./.test(word) ? HIDDEN : word))
    .replace(/(?:\+|%2B|\b)(?:38)?0[\s(-]*\d{2}[\s)-]*\d{3}[\s-]*\d{2}[\s-]*\d{2}\b/gi, HIDDEN)
    .replace(/\b\d{2}\.\d{2}\.(?:19|20)\d{2}\b/g, HIDDEN);

/** No pattern knows half an e-mail or half a phone, so a cut text loses its last word and the digits before it. */
function dropOpenEnd(text: string) {
  let end = text.length;
  for (const sign of [WORD_SIGN, PHONE_SIGN]) while (sign.test(text.charAt(end - 1))) end--;
  return text.slice(0, end);
}

export const maskPrivateData = (text: string) =>
  text.length > LONGEST_TEXT ? `${dropOpenEnd(mask(text.slice(0, LONGEST_TEXT)))}…` : mask(text);

function hideValue(key: string, value: unknown) {
  if (value === null || typeof value === 'boolean') return value;
  // As `data` an error carries what the server said to the refused customer.
  if (privateKey.test(key) || (key === 'data' && typeof value === 'string')) return HIDDEN;
  return typeof value === 'string' ? maskPrivateData(value) : value;
}

export function toLogJson(value: unknown): string {
  try {
    return JSON.stringify(value, hideValue) ?? String(value);
  } catch {
    return '[no JSON]'; // A cycle. Logging never fails.
  }
}
