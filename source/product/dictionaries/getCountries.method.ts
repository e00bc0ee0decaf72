import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { CountriesStore } from './countries.provider';
import { countriesSchema } from './dictionaries.schema';

export default async function getCountries(this: CountriesStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getCountries);
  try {
    const { data } = await api('/countries-service/', {}, countriesSchema);
    const [countries, countriesList] = normalizeData(data);
    return publishIfLatest({ countries, countriesList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getCountries [countries.provider]'), (i18n) => ({
      defaultMessage: i18n._('i8gBRr'), // Не вдалося отримати список країн, зверніться у підтримку
    }));
  }
}
