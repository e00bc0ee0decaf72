import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { SizesGridStore } from './sizes-grid.provider';
import { manualSizesSchema } from './sizes-grid.schema';

export default async function getManualSizes(this: SizesGridStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getManualSizes, true);
  try {
    const { data } = await api('/sizesGridsManuals/', {}, manualSizesSchema);
    return publishIfLatest({ manualSizes: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SizesGridProvider [getManualSizes.method]'),
      (i18n) => ({
        defaultMessage: i18n._('3jDUKL'), // Не вдалося завантажити розмірні сітки
      }),
    );
  }
}
