import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';

/** The phone keeps the day of the month here, without month and year. */
const LAST_DATE_TO_SHOW_UNPAID_ORDERS = 'LAST_DATE_TO_SHOW_UNPAID_ORDERS';

/** Calls `open`, which tells whether it has reminded, until it has done so once on this day, also over a restart. */
export async function checkToShowUnpaidReminders(open: () => Promise<boolean>) {
  const today = new Date().getDate();
  if (Number(await getAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS)) === today) return;
  if (await open()) await setAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS, String(today));
}
