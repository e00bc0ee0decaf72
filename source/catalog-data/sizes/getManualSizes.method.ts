import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import type { SizesGridStore } from './sizes-grid.provider';
import { manualSizesSchema } from './sizes-grid.schema';

export default async function getManualSizes(this: SizesGridStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getManualSizes, true);
  try {
    const { data } = await api('/sizesGridsManuals/', {}, manualSizesSchema);
    return keep({ manualSizes: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SizesGridProvider [getManualSizes.method]'),
      (i18n) => ({
        defaultMessage: i18n._('3jDUKL'), // Не вдалося завантажити розмірні сітки
      }),
    );
  }
}
