import { expect, it } from 'vitest';
import { getNecessaryUpdateNewVersion } from './app-version.model';

it.each([
  ['a newer version exists', '', '3.3.0', '3.0.0', 'optional'],
  ['the latest version is 3.10.0, a smaller string than 3.2.0', '', '3.10.0', '3.0.0', 'optional'],
  ['the customer has postponed the update at this version', '3.2.0', '3.3.0', '3.0.0', null],
  ['the customer has postponed an update at an earlier version', '3.1.0', '3.3.0', '3.0.0', 'optional'],
  ['it is the lowest supported version', '', '3.3.0', '3.2.0', 'optional'],
  ['it is no longer supported, but the update was postponed', '3.2.0', '3.3.0', '3.2.1', 'critical'],
  ['it is the latest version, but no longer supported', '', '3.2.0', '4.0.0', null],
  ['the latest version is only a beta of 3.2.0', '', '3.2.0-beta.1', '3.0.0', null],
  ['the latest version number is invalid', '', '3.3', '3.2.1', null],
  ['the lowest supported version number is invalid', '', '3.3.0', '', null],
])('decides whether 3.2.0 needs an update if %s', (_name, skipped, latest, minimal, decision) => {
  expect(getNecessaryUpdateNewVersion(skipped, latest, minimal, '3.2.0')).toBe(decision);
});
