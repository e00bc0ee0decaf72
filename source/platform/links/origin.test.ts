import { expect, it } from 'vitest';
import { isPageOf } from './origin';

it.each([
  ['https://site.example', true],
  ['HTTPS://Site.Example:443/pay/?id=1', true],
  ['https://site.example.evil.test/', false],
  ['https://site.example@evil.test/', false],
  ['https://site.example:8443/', false],
  ['http://site.example/', false],
  ['tel:0800500700', false],
  ['', false],
])('"%s" is a page of the site: %s', (address, isOwn) => {
  // A build may have no URL for one of the sites.
  expect(isPageOf(['', 'https://site.example'], address)).toBe(isOwn);
});
