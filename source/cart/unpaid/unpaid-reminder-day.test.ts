import { afterEach, expect, it, vi } from 'vitest';
import { stubStorage } from '../../../test-support/test-goods';
import { checkToShowUnpaidReminders } from './unpaid-reminder-day';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('reminds the customer of unpaid orders unless the last reminder was on the same day of the month', async () => {
  stubStorage();
  vi.useFakeTimers({ toFake: ['Date'] });
  const opened: string[] = [];
  for (const [day, isUnpaid] of [
    ['2026-03-05', false],
    ['2026-03-05', true],
    ['2026-03-05', true],
    ['2026-03-06', true],
    ['2026-04-06', true],
    ['2026-04-07', true],
  ] as const) {
    vi.setSystemTime(new Date(`${day}T12:00`));
    await checkToShowUnpaidReminders(async () => {
      if (isUnpaid) opened.push(day);
      return isUnpaid;
    });
  }
  expect(opened).toEqual(['2026-03-05', '2026-03-06', '2026-04-07']);
});
