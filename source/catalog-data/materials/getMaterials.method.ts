import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { normalizeData, sortByName } from '../normalize-data';
import { materialsSchema } from './material.schema';
import type { MaterialsStore } from './materials.provider';

export default async function getMaterials(this: MaterialsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getMaterials, true);
  try {
    const { data } = await api('/materials-service/', {}, materialsSchema);
    const [materials, materialsList] = normalizeData(sortByName(data));
    return keep({ materials, materialsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getMaterials [materials.provider]'), (i18n) => ({
      defaultMessage: i18n._('zpPwtj'), // Не вдалося завантажити список матеріалів
    }));
  }
}
