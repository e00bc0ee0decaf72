import { CITY_KEY } from '../../core/storage/preferences.constants';
import { getAsyncStorageData } from '../../core/storage/storage';

/** The slug of the city that the customer chose last, on whichever screen; null if no city has been chosen. */
export async function getStoredCity() {
  const city = await getAsyncStorageData(CITY_KEY);
  return typeof city === 'string' && city ? city : null;
}
