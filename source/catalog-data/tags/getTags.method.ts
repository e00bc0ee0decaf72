import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { normalizeDataByKey, sortByName } from '../normalize-data';
import { tagsSchema } from './tag.schema';
import type { TagsStore } from './tags.provider';

export default async function getTags(this: TagsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getTags, true);
  try {
    const { data } = await api('/tags-service/', {}, tagsSchema);
    const [tags, tagsList] = normalizeDataByKey(sortByName(data), 'unique');
    return keep({ tags, tagsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getTags [tags.provider]'), (i18n) => ({
      defaultMessage: i18n._('8dcIbk'), // Неможливо завантажити список тегів, зверніться до підтримки
    }));
  }
}
