import { afterEach, expect, it, vi } from 'vitest';
import { transformDateToString, transformStringToDateObject } from './date.helpers';

afterEach(() => void vi.unstubAllEnvs());

it.each(['Europe/Kyiv', 'America/Los_Angeles', 'Pacific/Kiritimati', 'America/Sao_Paulo'])(
  'keeps the day of a date text in %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    // In São Paulo the last of these days had no midnight.
    for (const text of ['01.01.1900', '29.02.2000', '31.12.1999', '15.10.2017']) {
      expect(transformDateToString(transformStringToDateObject(text))).toBe(text);
    }
  },
);

it('reads day before month, with or without leading zeros', () => {
  expect(transformStringToDateObject('1.2.1900')).toEqual(new Date(1900, 1, 1));
});
