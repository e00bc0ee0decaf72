import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { API_URL_POPULAR_SEARCH_QUERIES } from '../search.constants';
import type { SearchStore } from './search.provider';
import { popularQueriesClientSchema } from './search.schema';

export default async function getPopularQueriesClient(this: SearchStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getPopularQueriesClient);
  try {
    const { data } = await api(API_URL_POPULAR_SEARCH_QUERIES, {}, popularQueriesClientSchema);
    return publishIfLatest({ popularQueriesClient: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SearchProvider [getPopularQueriesClient.method]'),
      (i18n) => ({ defaultMessage: i18n._('wZ5qkz') }), // Не вдалося отримати популярні пошукові запити
    );
  }
}
