import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import { brandsSchema } from './brand.schema';
import type { BrandsStore } from './brands.provider';

export default async function getBrands(this: BrandsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getBrands, true);
  try {
    const { data } = await api('/brands-service/', {}, brandsSchema);
    const [brands, brandsList] = normalizeData(data);
    return publishIfLatest({ brands, brandsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('BrandsProvider [getBrands.method]'), (i18n) => ({
      defaultMessage: i18n._('XMtb8A'), // Не вдалося завантажити бренди, зверніться до підтримки
    }));
  }
}
