import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeDataByKey, sortByName } from '../normalize-data';
import { tagsSchema } from './tag.schema';
import type { TagsStore } from './tags.provider';

export default async function getTags(this: TagsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getTags, true);
  try {
    const { data } = await api('/tags-service/', {}, tagsSchema);
    const [tags, tagsList] = normalizeDataByKey(sortByName(data), 'unique');
    return publishIfLatest({ tags, tagsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getTags [tags.provider]'), (i18n) => ({
      defaultMessage: i18n._('8dcIbk'), // Неможливо завантажити список тегів, зверніться до підтримки
    }));
  }
}
