import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData, sortByName } from '../normalize-data';
import { collectionsSchema } from './collection.schema';
import type { CollectionsStore } from './collections.provider';

export default async function getCollections(this: CollectionsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getCollections, true);
  try {
    const { data } = await api('/collections-service/', {}, collectionsSchema);
    const [collections, collectionsList] = normalizeData(sortByName(data));
    return publishIfLatest({ collections, collectionsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getCollections [collections.provider]'), (i18n) => ({
      defaultMessage: i18n._('twJiC/'), // Не вдалося завантажити список колекцій
    }));
  }
}
