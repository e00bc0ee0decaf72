import { expect, it } from 'vitest';
import { getNecessaryUpdateNewVersion } from './app-version.model';

it.each([
  ['behind the latest', '', '3.3.0', '3.0.0', 'optional'],
  ['behind the latest, by number and not by letter', '', '3.10.0', '3.0.0', 'optional'],
  ['put off at this version', '3.2.0', '3.3.0', '3.0.0', null],
  ['put off at an earlier version', '3.1.0', '3.3.0', '3.0.0', 'optional'],
  ['just the lowest that may run', '', '3.3.0', '3.2.0', 'optional'],
  ['below the lowest, though put off', '3.2.0', '3.3.0', '3.2.1', 'critical'],
  ['the latest, whatever the lowest is', '', '3.2.0', '4.0.0', null],
  ['ahead of a trial of itself', '', '3.2.0-beta.1', '3.0.0', null],
  ['beside a latest that is no version', '', '3.3', '3.2.1', null],
  ['beside a lowest that is no version', '', '3.3.0', '', null],
])('decides for 3.2.0 when it is %s', (_name, skipped, latest, minimal, decision) => {
  expect(getNecessaryUpdateNewVersion(skipped, latest, minimal, '3.2.0')).toBe(decision);
});
