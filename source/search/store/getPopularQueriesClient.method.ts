import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { API_URL_POPULAR_SEARCH_QUERIES } from '../search.constants';
import type { SearchStore } from './search.provider';
import { popularQueriesClientSchema } from './search.schema';

export default async function getPopularQueriesClient(this: SearchStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getPopularQueriesClient);
  try {
    const { data } = await api(API_URL_POPULAR_SEARCH_QUERIES, {}, popularQueriesClientSchema);
    return keep({ popularQueriesClient: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SearchProvider [getPopularQueriesClient.method]'),
      (i18n) => ({ defaultMessage: i18n._('wZ5qkz') }), // Не вдалося отримати популярні пошукові запити
    );
  }
}
