import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { PromotionsStore } from './promotion.provider';
import { promotionSchema } from './promotion.schema';

export default async function getPromotion(this: PromotionsStore, promotionUnique: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getPromotion);
  try {
    const { data } = await api(['/promotions/:promotionUnique/', { promotionUnique }], {}, promotionSchema);
    return publishIfLatest({ promotion: data });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getPromotion [promotion.provider]'), (i18n) => ({
      400: i18n._('DuBYYT'), // Некоректний ідентифікатор акції, спробуйте вибрати іншу акцію
      404: i18n._('9Zugxq'), // Акція не існує
      defaultMessage: i18n._('oasapm'), // Не вдалося отримати акцію, зверніться у підтримку
    }));
  }
}
