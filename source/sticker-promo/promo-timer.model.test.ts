import { expect, it } from 'vitest';
import { getTimerCells } from './promo-timer.model';

const HOUR = 3600;

it.each([
  [4 * 24 * HOUR, '4 days, 0 hours, 0 minutes, 0 seconds'],
  [26 * HOUR, '1 days, 2 hours, 0 minutes, 0 seconds'],
  [26 * HOUR - 1, '1 days, 1 hours, 59 minutes, 59 seconds'],
  [24 * HOUR - 1, '23 hours, 59 minutes, 59 seconds'],
  [60, '1 minutes, 0 seconds'],
  [1, '1 seconds'],
  [0, ''],
])('shows %d seconds as "%s"', (seconds, text) => {
  expect(
    getTimerCells(seconds)
      .map(({ unit, value }) => `${value} ${unit}`)
      .join(', '),
  ).toBe(text);
});
