import { afterEach, expect, it, vi } from 'vitest';
import { stubPhone } from '../../../test-support/test-goods';
import { checkToShowUnpaidReminders } from './unpaid-reminder-day';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('reminds once on a day of the month', async () => {
  stubPhone();
  vi.useFakeTimers({ toFake: ['Date'] });
  const opened: string[] = [];
  for (const day of ['2026-03-05', '2026-03-05', '2026-03-06', '2026-04-06', '2026-04-07']) {
    vi.setSystemTime(new Date(`${day}T12:00`));
    await checkToShowUnpaidReminders(() => opened.push(day));
  }
  expect(opened).toEqual(['2026-03-05', '2026-03-06', '2026-04-07']);
});
