import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { BannerStore } from './banner.provider';
import { requestBanners } from './prefetched-banners.model';

export default async function getBanners(this: BannerStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getBanners);
  try {
    const { data } = await requestBanners(api);
    const [banners, bannersList] = normalizeData(data);
    return publishIfLatest({ banners, bannersList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getBanners [banner.provider]'), (i18n) => ({
      400: i18n._('I3YGtT'), // Некоректний ідентифікатор пристрою, зверніться в підтримку
      defaultMessage: i18n._('kkYYkt'), // Неможливо завантажити банери
    }));
  }
}
