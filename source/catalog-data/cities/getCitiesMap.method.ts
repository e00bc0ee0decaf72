import { API_URL_CITIES_SERVICE_MAP } from '../../core/cities.constants';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { CitiesStore } from './cities.provider';
import { citiesMapSchema } from './city.schema';

export default async function getCitiesMap(this: CitiesStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getCitiesMap);
  try {
    const { data } = await api(API_URL_CITIES_SERVICE_MAP, {}, citiesMapSchema);
    return publishIfLatest({ citiesMapList: data });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('CitiesProvider [getCitiesMap.method]'), (i18n) => ({
      defaultMessage: i18n._('BxswUy'), // Не вдалося завантажити карту міст
    }));
  }
}
