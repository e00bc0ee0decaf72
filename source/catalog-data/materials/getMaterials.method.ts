import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData, sortByName } from '../normalize-data';
import { materialsSchema } from './material.schema';
import type { MaterialsStore } from './materials.provider';

export default async function getMaterials(this: MaterialsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getMaterials, true);
  try {
    const { data } = await api('/materials-service/', {}, materialsSchema);
    const [materials, materialsList] = normalizeData(sortByName(data));
    return publishIfLatest({ materials, materialsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getMaterials [materials.provider]'), (i18n) => ({
      defaultMessage: i18n._('zpPwtj'), // Не вдалося завантажити список матеріалів
    }));
  }
}
