import { dcDataSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';
import type { CardHolder } from './card-holder.types';
import { getClubCardErrorMessages } from './club-card-error-messages';

/** Returns the new card, or null if the server's answer doesn't contain it yet. */
export default accountOperation(
  'createDiscountCard',
  async ({ api, change }, body: CardHolder) => {
    const { data } = await api('/discountCard/', { method: 'POST', body }, dcDataSchema);
    change(({ user }) => user && data && { userDC: data, user: { ...user, card: data.number } });
    return data;
  },
  (i18n) => ({
    ...getClubCardErrorMessages(i18n),
    40031: i18n._('P6wdb2'), // У профілі не встановлено номер телефону
    40068: i18n._('EJH8RB'), // Не вдалося оновити дані дисконтної картки
  }),
);
