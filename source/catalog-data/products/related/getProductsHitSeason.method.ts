import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import { API_URL_FILTER_SERVICE } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productsHitSchema } from '../product.schema';

export default async function getProductsHitSeason(this: ProductStore, season: string, gender: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductsHitSeason);
  try {
    const query = { seasons: [season], genders: [gender], orderBy: 'popular' };
    const { data } = await api([API_URL_FILTER_SERVICE, {}, query], {}, productsHitSchema);
    const [productsHitSeason, productsHitSeasonList] = normalizeData(data.products);
    return publishIfLatest({ productsHitSeason, productsHitSeasonList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductsHitSeason.method]'),
      (i18n) => ({
        defaultMessage: i18n._('6/OkFs'), // Не вдалося отримати товари, зверніться у підтримку
      }),
    );
  }
}
