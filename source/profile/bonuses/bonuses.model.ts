import type { I18n } from '@lingui/core';
import { parseDate } from '../../core/dates/date.helpers';
import type { BonusItem, BonusLeft, Bonuses } from '../../core/user/user.schema';

type KnownBonuses = Bonuses | null;

/** Bonuses that are still to be credited. */
export const getPending = (bonuses: KnownBonuses) => ({
  amount: bonuses?.['willBe\u0421harged'] ?? 0,
  startDate: bonuses?.['willBe\u0421hargedDate'],
  startDateTime: bonuses?.['willBe\u0421hargedDateTime'],
});

/**
 * Returns the time at which an entry of `bonusesLeft` expires, for sorting. An entry without an end comes first, and an
 * entry with an unreadable end last.
 */
const getEnd = ({ endDateTime }: BonusLeft) =>
  endDateTime ? (parseDate(endDateTime)?.getTime() ?? Number.MAX_SAFE_INTEGER) : 0;

/** The entry of `bonusesLeft` that expires before the others, or an entry without an end if there is one. */
export const getNextToExpire = (bonuses: KnownBonuses) =>
  [...(bonuses?.bonusesLeft ?? [])].sort((first, second) => getEnd(first) - getEnd(second)).at(0);

/**
 * The bonuses that can be spent now. If there are none, the pending bonuses, but only if they start before the next
 * expiry (see `getNextToExpire`).
 */
export function summarizeBonuses(bonuses: KnownBonuses) {
  const next = getNextToExpire(bonuses);
  if (bonuses?.bonus) {
    const isEndKnown = next?.endDateTime && next.endDate;
    return { state: 'available', count: bonuses.bonus, expiring: isEndKnown ? next : null } as const;
  }

  const { amount, startDate, startDateTime } = getPending(bonuses);
  const isInTime = !next?.endDateTime || isBefore(startDateTime, next.endDateTime);
  if (amount && startDateTime && isInTime) return { state: 'pending', count: amount, startDate } as const;
  return { state: 'none' } as const;
}

function isBefore(first: string | null | undefined, second: string) {
  const [start, end] = [parseDate(first), parseDate(second)];
  return start !== null && end !== null && start < end;
}

/**
 * The bonuses that can be spent now: the sum of `bonusesLeft` minus the pending bonuses, because `bonusesLeft` includes
 * them. Negative if more bonuses are pending than `bonusesLeft` adds up to.
 */
export function countAvailable(bonuses: KnownBonuses) {
  const sum = (bonuses?.bonusesLeft ?? []).reduce((total, { bonusLeft }) => total + (bonusLeft ?? 0), 0);
  // Removes rounding errors, such as the last digit of 0.1 + 0.2.
  return Number((sum - getPending(bonuses).amount).toPrecision(12));
}

/** The kind of a change in the history; null if the number of bonuses hasn't changed. */
export function getChangeKind({ bonus_change, is_ttl }: Pick<BonusItem, 'bonus_change' | 'is_ttl'>) {
  if (!bonus_change) return null;
  if (bonus_change > 0) return 'credited';
  return is_ttl === 1 ? 'annulled' : 'used';
}

/** "бонус", "бонуси" or "бонусів". */
export const getBonusWord = (i18n: I18n, amount: number) => i18n._('LmTVnk', { 0: amount });

/** "40 бонусів згорять 05.01.2027", without the number or the date if it is unknown. */
export const describeExpiry = (i18n: I18n, { bonusLeft, endDate }: Pick<BonusLeft, 'bonusLeft' | 'endDate'>) =>
  [bonusLeft, getBonusWord(i18n, bonusLeft ?? 0), i18n._('KTY4sR') /* згорять */, endDate]
    .filter((part) => part !== null && part !== '')
    .join(' ');
