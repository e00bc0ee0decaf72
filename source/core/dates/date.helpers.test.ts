import { afterEach, expect, it, vi } from 'vitest';
import { parseDate, parseHeaderDate, transformDateToString } from './date.helpers';

afterEach(() => void vi.unstubAllEnvs());

it.each(['Europe/Kyiv', 'America/Los_Angeles', 'Pacific/Kiritimati', 'America/Sao_Paulo'])(
  'keeps the day when parsing and formatting a date in the time zone %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    // In São Paulo the last of these days had no midnight.
    for (const text of ['01.01.1900', '29.02.2000', '31.12.1999', '15.10.2017']) {
      expect(transformDateToString(parseDate(text)!)).toBe(text);
    }
  },
);

it.each([
  ['2026-12-01T14:30:15.250Z', '2026-12-01T14:30:15.250Z'],
  ['2026-12-01T14:30:15.123456Z', '2026-12-01T14:30:15.123Z'],
  ['2026-12-01T14:30:15.5+03:00', '2026-12-01T11:30:15.500Z'],
  ['2026-12-01T23:30:00-0330', '2026-12-02T03:00:00.000Z'],
  ['2026-12-01 14:30:15+01', '2026-12-01T13:30:15.000Z'],
  ['2026-12-01T14:30', '2026-12-01T12:30:00.000Z'],
  ['2026-07-01 14:30:15', '2026-07-01T11:30:15.000Z'],
  ['2026-12-01', '2026-11-30T22:00:00.000Z'],
  ['01.12.2026 14:30:15', '2026-12-01T12:30:15.000Z'],
  ['1.2.2026', '2026-01-31T22:00:00.000Z'],
])('reads "%s" in Kyiv as %s', (text, moment) => {
  vi.stubEnv('TZ', 'Europe/Kyiv');
  expect(parseDate(text)?.toISOString()).toBe(moment);
});

it.each([
  null,
  '',
  '14:59',
  '2026/12/01',
  'December 1, 2026',
  '01.12.26',
  '29.02.2026',
  '00.12.2026',
  '2026-13-01',
  '0001-01-01T00:00:00Z',
  '2026-12-01T25:00',
  '2026-12-01 soon',
])('finds no date in %j', (text) => {
  expect(parseDate(text)).toBeNull();
});

it.each([
  ['Tue, 01 Dec 2026 14:30:15 GMT', '2026-12-01T14:30:15.000Z'],
  ['Thu, 29 Feb 2024 00:00:00 GMT', '2024-02-29T00:00:00.000Z'],
  ['Tue, 01 Foo 2026 14:30:15 GMT', undefined],
  ['soon', undefined],
  [null, undefined],
])('reads the header "%s" as %s', (header, moment) => {
  expect(parseHeaderDate(header)?.toISOString()).toBe(moment);
});
