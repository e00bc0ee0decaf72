import { expect, it } from 'vitest';
import { getCountdownText, getTimeLeft, isHot } from './countdown.model';

const MINUTE = 60;
const HOUR = 60 * MINUTE;

it.each([
  [5 * HOUR + 3 * MINUTE + 7, {}, '05:03:07'],
  [5 * HOUR + 7, {}, '05:00:07'],
  [HOUR, {}, '01:00:00'],
  [30 * HOUR, {}, '30:00:00'],
  [3 * MINUTE + 7, {}, '03:07'],
  [3 * MINUTE, { showHours: true }, '00:03:00'],
  [7, {}, '07'],
  [7, { showMinutes: true }, '00:07'],
  [7, { showHours: true }, '00:00:07'],
  [0, { showMinutes: true }, ''],
])('writes %d seconds with %j as "%s"', (seconds, format, text) => {
  expect(getCountdownText(seconds, format)).toBe(text);
});

it('shows each second once, however late the phone runs its timers', () => {
  const end = 60_000;
  const shown: number[] = [];
  let now = 250;
  for (let left = getTimeLeft(end, now); left; left = getTimeLeft(end, now)) {
    shown.push(left.seconds);
    now += left.staysFor + (shown.length % 3) * 8;
  }
  expect(shown).toEqual(Array.from({ length: 60 }, (_, index) => 59 - index));
  expect(now - end).toBeLessThan(20);
});

it.each([1000, 999, NaN])('returns null at time 1000 if the countdown ends at %d', (end) => {
  expect(getTimeLeft(end, 1000)).toBeNull();
});

it('a countdown is highlighted if fewer whole hours are left than `hotTime`', () => {
  expect(isHot(24 * HOUR + 30 * MINUTE, 24)).toBe(false);
  expect(isHot(24 * HOUR - 1, 24)).toBe(true);
  expect(isHot(1)).toBe(false);
});
