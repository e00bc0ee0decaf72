import { format } from 'date-fns';
import type { Bonuses } from '../../source/core/user/user.schema';
import type { BonusChange } from '../seed/bonuses.seed';
import type { Kept } from '../texts';

const sum = (changes: BonusChange[]) => changes.reduce((total, { change }) => total + change, 0);
const toDay = (moment: string) => format(moment, 'dd.MM.yyyy');

const listHistory = (changes: BonusChange[], now: Date) => changes.filter(({ time }) => new Date(time) <= now);

export const getBalance = (changes: BonusChange[], now: Date) => sum(listHistory(changes, now));

/** The unspent part of each credit of bonuses. Bonuses that expire first are spent first. */
function listLeft(changes: BonusChange[]) {
  let spent = -sum(changes.filter(({ change }) => change < 0));
  return changes
    .flatMap(({ change, expires }) => (expires ? [{ change, expires }] : []))
    .sort((first, second) => first.expires.localeCompare(second.expires))
    .map(({ change, expires }) => {
      const used = Math.min(spent, change);
      spent -= used;
      return { bonusLeft: change - used, endDate: toDay(expires), endDateTime: expires };
    })
    .filter(({ bonusLeft }) => bonusLeft > 0);
}

export function readBonuses(card: string, changes: BonusChange[], now: Date): Kept<Bonuses> {
  const history = listHistory(changes, now);
  const coming = changes.filter((change) => !history.includes(change));
  const start = coming.at(-1)?.time ?? null;
  return {
    dcard: card,
    bonus: sum(history),
    // Includes bonuses that have not been credited yet: the app subtracts them to show what can be spent.
    bonusesLeft: listLeft(changes),
    'willBe\u0421harged': sum(coming),
    'willBe\u0421hargedDate': start && toDay(start),
    'willBe\u0421hargedDateTime': start,
    items: history.map(({ time, change, reason, expires = null, isAnnulled }) => ({
      act_name: reason,
      bonus_change: change,
      is_ttl: isAnnulled ? 1 : 0,
      sdat: time,
      edat: expires,
      eventdat: time,
      eventDate: toDay(time),
      eventTime: format(time, 'HH:mm'),
      eventDateTime: time,
      bdat_sale: null,
      bdat_saleend: null,
    })),
  };
}
