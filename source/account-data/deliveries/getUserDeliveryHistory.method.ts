import { userDeliveryHistorySchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'getUserDeliveryHistory',
  async ({ api, publishIfLatest }) => {
    try {
      const { data } = await api('/user/deliveryList/', {}, userDeliveryHistorySchema);
      publishIfLatest({ userDeliveryHistory: data });
      return data;
    } catch (error) {
      publishIfLatest({ userDeliveryHistory: [] });
      throw error;
    }
  },
  (i18n) => ({ defaultMessage: i18n._('3sEv+2') }), // Виникла помилка під час завантаження історії доставок, спробуйте перезавантажити сторінку
);
