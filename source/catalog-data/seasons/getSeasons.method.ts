import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData, sortByPosition } from '../normalize-data';
import type { SeasonStore } from './season.provider';
import { seasonsSchema } from './season.schema';

export default async function getSeasons(this: SeasonStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSeasons, true);
  try {
    const { data } = await api('/seasons-service/', {}, seasonsSchema);
    const [seasons, seasonsList] = normalizeData(sortByPosition(data));
    return publishIfLatest({ seasons, seasonsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('SeasonProvider [getSeasons.method]'), (i18n) => ({
      defaultMessage: i18n._('SbJlGh'), // Не вдалося завантажити список сезонів, зверніться в підтримку
    }));
  }
}
