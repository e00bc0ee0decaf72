import { API_URL_BONUS } from '../../core/user/user.constants';
import { bonusSummarySchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

/** Returns the bonus balance; 0 if the server returns none. */
export default accountOperation(
  'getDiscountCardBonus',
  async ({ api, change }, phone: string) => {
    const phoneWithoutPlus = phone.replace(/\D/g, '');
    const { data } = await api([API_URL_BONUS, { phoneWithoutPlus }], {}, bonusSummarySchema);
    const bonus = Number(data[0]?.bonus) || 0;
    // Balance and history are loaded into the same record by two calls, and either may finish first.
    change(({ bonuses }) => ({ bonuses: { ...bonuses, bonus } }));
    return bonus;
  },
  (i18n) => ({
    400: i18n._('2KOoea'), // Дисконтна картка відсутня
    defaultMessage: i18n._('K51THo'), // Не вдалося отримати дані про бонуси на дисконтній картці, зверніться до підтримки
  }),
);
