import type { JournalEntry } from '../../shop-server/steering';

const privateField =
  /^(token|notificationsToken|cf-turnstile-response|credential|authorization|phoneCode|emailCode|phone|email|name|surname|middleName|subscriberName|birthday|card|address|deliveryAddress|street|comments|reason|series|issuedBy|number)$/i;
// Shorter values are not searched for, because a log record may contain them by chance.
const SHORTEST = 5;

/**
 * The strings in all fields with private data, at any depth. Phone numbers are cut to their last nine digits, which are
 * the same in every format.
 */
function listPrivate(value: unknown, key = ''): string[] {
  if (typeof value === 'object' && value !== null)
    return Object.entries(value).flatMap(([key, part]) => listPrivate(part, key));
  if (typeof value !== 'string' || !privateField.test(key) || value.length < SHORTEST) return [];
  return [value.replace(/^Token |^\+?380(?=\d{9}$)/, '')];
}

const isReport = ({ path }: JournalEntry) => path === '/logs/getaway/' || path === '/statistics-service/user-timing/';

/**
 * Finds the reports to the chain's log or statistics that contain a customer's private data. This data comes from
 * `customers` and from the app's other requests in `calls`. The app's own masking looks for names of fields and for
 * patterns. This function looks for the customer's actual values, so it can find what the masking misses.
 */
export function findLeaks(calls: JournalEntry[], customers: unknown) {
  const sent = calls.filter((call) => !isReport(call)).map(({ query, headers, body }) => [query, headers, body]);
  const secrets = [...new Set(listPrivate([customers, sent]))];
  return calls.filter(isReport).flatMap(({ query, headers, body }) => {
    const report = JSON.stringify([query, headers.authorization, body]);
    const told = secrets.filter((secret) => report.includes(secret) || report.includes(encodeURIComponent(secret)));
    return told.length > 0 ? [{ told, body }] : [];
  });
}
