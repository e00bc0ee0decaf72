import { API_URL_DC_DCNUMBER } from '../../core/user/user.constants';
import { dcDataSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'getDiscountCard',
  async ({ api, publishIfLatest }, dcNumber: string) => {
    const { data } = await api([API_URL_DC_DCNUMBER, { dcNumber }], {}, dcDataSchema);
    publishIfLatest({ userDC: data });
    return data;
  },
  (i18n) => ({
    400: i18n._('2KOoea'), // Дисконтна картка відсутня
    defaultMessage: i18n._('CV1s3I'), // Не вдалося отримати дані дисконтної картки, зверніться до підтримки
  }),
);
