import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import type { CountriesStore } from './countries.provider';
import { countriesSchema } from './dictionaries.schema';

export default async function getCountries(this: CountriesStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getCountries);
  try {
    const { data } = await api('/countries-service/', {}, countriesSchema);
    const [countries, countriesList] = normalizeData(data);
    return keep({ countries, countriesList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getCountries [countries.provider]'), (i18n) => ({
      defaultMessage: i18n._('i8gBRr'), // Не вдалося отримати список країн, зверніться у підтримку
    }));
  }
}
