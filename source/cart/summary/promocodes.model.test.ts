import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Promocode } from '../cart.schema';
import {
  getEarliestEnd,
  getMaxDiscount,
  getPromocodeGroups,
  getPromocodeStatus,
  isCountdownDue,
  isLessThanOneDay,
} from './promocodes.model';

const HOUR = 60 * 60 * 1000;
const now = new Date(2026, 11, 1, 12).getTime();

beforeEach(() => {
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
});

const offer = (promo: string, fields: Partial<Promocode> = {}): Promocode => ({
  promo,
  discount: 100,
  description: '',
  start_date: '',
  end_date: '05.12.2026 23:59:59',
  with_dc: 0,
  personal: false,
  ...fields,
});

it.each([
  [null, 'success'],
  [[], 'success'],
  [[4007], 'partial'],
  [[4001, 4002], 'partial'],
  [[4002, 4007], 'error'],
])("for the errors %j, the promocode's status is %s", (errors, status) => {
  expect(getPromocodeStatus(errors)).toBe(status);
});

it('groups the offers, and keeps only the first of several with the same code', () => {
  const general = offer('SPORT15');
  const personal = offer('MINE', { personal: true });
  const notEarned = offer('LATER', { personal: true, discount: 0 });

  const groups = getPromocodeGroups([notEarned, general], [offer('SPORT15', { personal: true }), personal]);

  expect(groups).toEqual({
    generalPromocodes: [general],
    personalPromocodes: [personal],
    potencialPromocodes: [notEarned],
  });
});

it('finds the earliest valid end date and the largest discount among several promocodes', () => {
  const offers = [
    offer('A', { discount: 300 }),
    offer('B', { end_date: '02.12.2026 10:00:00', discount: 500 }),
    offer('C', { end_date: 'soon' }),
  ];
  expect(getEarliestEnd(offers)).toBe(new Date(2026, 11, 2, 10).getTime());
  expect(getMaxDiscount(offers)).toBe(500);

  expect(getEarliestEnd([offer('C', { end_date: 'soon' })])).toBe(0);
  expect(getMaxDiscount([])).toBe(0);
});

it.each([
  [10, true],
  [24 + 40 / 60, true],
  [25, false],
  [30, false],
  [-1, false],
])('whether a promocode that ends in %d hours gets a countdown: %s', (hours, isDue) => {
  expect(isCountdownDue(now + hours * HOUR)).toBe(isDue);
});

it.each([
  [23.9, true],
  [24, false],
  [-23.9, true],
  [-24, false],
])('whether a date %d hours from now is less than a day away: %s', (hours, isLess) => {
  expect(isLessThanOneDay(new Date(now + hours * HOUR))).toBe(isLess);
});
