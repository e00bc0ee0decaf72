import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import type { PromotionsStore } from './promotion.provider';
import { promotionsSchema } from './promotion.schema';

export default async function getPromotions(this: PromotionsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getPromotions, true);
  try {
    const { data } = await api('/promotions-service/active/', {}, promotionsSchema);
    const [promotions, promotionsList] = normalizeData(data);
    return publishIfLatest({ promotions, promotionsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getPromotions [promotion.provider]'), (i18n) => ({
      defaultMessage: i18n._('sfbj1L'), // Не вдалося завантажити список активних акцій, зверніться до підтримки
    }));
  }
}
