import type { JournalEntry } from '../../shop-server/steering';

const privateField =
  /^(token|notificationsToken|cf-turnstile-response|credential|authorization|phoneCode|emailCode|phone|email|name|surname|middleName|subscriberName|birthday|card|address|deliveryAddress|street|comments|reason|series|issuedBy|number)$/i;
// A shorter text may stand in a log record by chance.
const SHORTEST = 5;

/** The texts under private keys, however deep; a phone by its last nine digits, which it has in every form. */
function listPrivate(value: unknown, key = ''): string[] {
  if (typeof value === 'object' && value !== null)
    return Object.entries(value).flatMap(([key, part]) => listPrivate(part, key));
  if (typeof value !== 'string' || !privateField.test(key) || value.length < SHORTEST) return [];
  return [value.replace(/^Token |^\+?380(?=\d{9}$)/, '')];
}

const isReport = ({ path }: JournalEntry) => path === '/logs/getaway/' || path === '/statistics-service/user-timing/';

/**
 * Each report to the chain's log or statistics that tells of a customer: of one in `customers`, or of one whose data
 * the app has sent in another of the calls. It looks for the very values, so it does not share the app's blind spots.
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
