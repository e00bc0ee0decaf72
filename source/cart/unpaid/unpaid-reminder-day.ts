import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';

/** The phone keeps the day of the month here, without month and year. */
const LAST_DATE_TO_SHOW_UNPAID_ORDERS = 'LAST_DATE_TO_SHOW_UNPAID_ORDERS';

/** Calls `open` once a day, also over a restart. */
export async function checkToShowUnpaidReminders(open: () => void) {
  const today = new Date().getDate();
  if (Number(await getAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS)) === today) return;
  open();
  await setAsyncStorageData(LAST_DATE_TO_SHOW_UNPAID_ORDERS, String(today));
}
