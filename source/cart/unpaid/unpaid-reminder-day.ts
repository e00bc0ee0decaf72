import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';

/** The storage key for the day of the latest reminder: only the day of the month, without month and year. */
const LAST_DATE_TO_SHOW_UNPAID_ORDERS = 'LAST_DATE_TO_SHOW_UNPAID_ORDERS';

/**
 * Reminds the customer at most once a day: calls `open`, unless the last reminder was on the same day of the month.
 * `open` returns whether it has reminded the customer.
 */
export async function checkToShowUnpaidReminders(open: () => Promise<boolean>) {
  const today = new Date().getDate();
  if (Number(await getAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS)) === today) return;
  if (await open()) await setAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS, String(today));
}
