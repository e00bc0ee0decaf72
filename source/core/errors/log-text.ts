// What leaves the phone for the log tells what happened, never whom it happened to. Callers log ids and names of
// fields; this is the net below them, for what slips into a message, an address or an operation's arguments.

const HIDDEN = '***';

const privateKey =
  /token|authorization|password|phone|mail|^name$|surname|middleName|subscriberName|birth|address|street|house|flat|card|barcode|comment/i;

const privateTexts: [RegExp, string][] = [
  [/([?&]token=|\bToken )[^&\s"\\]+/gi, `$1${HIDDEN}`],
  // An e-mail, a phone and a birthday, also as they stand in an address.
  [/[^\s"'\\/?&=:,()]+(?:@|%40)[^\s"'\\/?&=:,()]+/gi, HIDDEN],
  [/(?:\+|%2B|\b)(?:38)?0[\s(-]*\d{2}[\s)-]*\d{3}[\s-]*\d{2}[\s-]*\d{2}\b/gi, HIDDEN],
  [/\b\d{2}\.\d{2}\.(?:19|20)\d{2}\b/g, HIDDEN],
];

export const hidePrivate = (text: string) =>
  privateTexts.reduce((result, [pattern, replacement]) => result.replace(pattern, replacement), text);

function hideValue(key: string, value: unknown) {
  if (value === null || typeof value === 'boolean') return value;
  // As `data` an error carries what the server said to the refused customer.
  if (privateKey.test(key) || (key === 'data' && typeof value === 'string')) return HIDDEN;
  return typeof value === 'string' ? hidePrivate(value) : value;
}

export function toLogJson(value: unknown): string {
  try {
    return JSON.stringify(value, hideValue) ?? String(value);
  } catch {
    return '[no JSON]'; // A cycle. Logging never fails.
  }
}
