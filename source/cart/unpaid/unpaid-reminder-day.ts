import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';

/** The storage key for the day of the latest reminder: only the day of the month, without month and year. */
const LAST_DATE_TO_SHOW_UNPAID_ORDERS = 'LAST_DATE_TO_SHOW_UNPAID_ORDERS';

/**
 * Calls `open`, unless it has already reminded the customer today. This is remembered after a restart of the app.
 * `open` returns whether it has reminded the customer.
 */
export async function checkToShowUnpaidReminders(open: () => Promise<boolean>) {
  const today = new Date().getDate();
  if (Number(await getAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS)) === today) return;
  if (await open()) await setAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS, String(today));
}
