import { API_URL_CITIES_SERVICE } from '../../core/cities.constants';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeDataByKey, sortByName } from '../normalize-data';
import type { CitiesStore } from './cities.provider';
import { citiesSchema } from './city.schema';

export default async function getCities(this: CitiesStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getCities, true);
  try {
    const { data } = await api(API_URL_CITIES_SERVICE, {}, citiesSchema);
    const [cities, citiesList] = normalizeDataByKey(sortByName(data), 'linkUnique');
    return publishIfLatest({ cities, citiesList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('CitiesProvider [getCities.method]'), (i18n) => ({
      defaultMessage: i18n._('ZVAIaZ'), // Не вдалося завантажити список міст
    }));
  }
}
