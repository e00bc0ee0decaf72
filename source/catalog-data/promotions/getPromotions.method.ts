import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { normalizeData } from '../normalize-data';
import type { PromotionsStore } from './promotion.provider';
import { promotionsSchema } from './promotion.schema';

export default async function getPromotions(this: PromotionsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getPromotions, true);
  try {
    const { data } = await api('/promotions-service/active/', {}, promotionsSchema);
    const [promotions, promotionsList] = normalizeData(data);
    return keep({ promotions, promotionsList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getPromotions [promotion.provider]'), (i18n) => ({
      defaultMessage: i18n._('sfbj1L'), // Не вдалося завантажити список активних акцій, зверніться до підтримки
    }));
  }
}
