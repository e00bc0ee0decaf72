import { dcDataSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';
import type { CardHolder } from './card-holder.types';
import { getClubCardErrorMessages } from './club-card-error-messages';

export default accountOperation(
  'updateDiscountCard',
  async ({ api, change }, body: CardHolder) => {
    const { data } = await api('/discountCard/', { method: 'PUT', body }, dcDataSchema);
    change(({ user }) => {
      if (!user || !data) return null;
      const { name, surname, birthday } = data;
      return { userDC: data, user: { ...user, name, surname, birthday } };
    });
    return data;
  },
  (i18n) => {
    const noCard = i18n._('WkRnJQ'); // Дисконтну картку прив'язану до вашого профілю не знайдено, зверніться в підтримку
    return {
      ...getClubCardErrorMessages(i18n),
      40062: noCard,
      40063: noCard,
      40091: i18n._('P6wdb2'), // У профілі не встановлено номер телефону
      40092: noCard,
    };
  },
);
