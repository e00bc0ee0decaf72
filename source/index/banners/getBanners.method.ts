import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import type { BannerStore } from './banner.provider';
import { requestBanners } from './early-banners.model';

export default async function getBanners(this: BannerStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getBanners);
  try {
    const { data } = await requestBanners(api);
    const [banners, bannersList] = normalizeData(data);
    return keep({ banners, bannersList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getBanners [banner.provider]'), (i18n) => ({
      400: i18n._('I3YGtT'), // Некоректний ідентифікатор пристрою, зверніться в підтримку
      defaultMessage: i18n._('kkYYkt'), // Неможливо завантажити банери
    }));
  }
}
