import { expect, it } from 'vitest';
import { getBarcodeStatus, type BarcodeStatus, type LastRequest } from './barcode-status.model';

const now = 1000;
const bars = { width: 0, bars: [] };
const codes = {
  'no code': null,
  'a valid code': { validUntil: 1001, bars },
  'a valid code that has no bars': { validUntil: 1001, bars: null },
  'a code that expires now': { validUntil: 1000, bars },
};

it.each<[keyof typeof codes, LastRequest, BarcodeStatus]>([
  ['no code', 'ended', 'loading'],
  ['no code', 'running', 'loading'],
  ['no code', 'failed', 'error'],
  ['a valid code', 'ended', 'success'],
  ['a valid code', 'running', 'loading'],
  ['a valid code', 'failed', 'success'],
  ['a valid code that has no bars', 'ended', 'error'],
  ['a valid code that has no bars', 'running', 'loading'],
  ['a code that expires now', 'ended', 'outdated'],
  ['a code that expires now', 'running', 'loading'],
  ['a code that expires now', 'failed', 'error'],
])('with %s and the last request "%s", the status is "%s"', (code, lastRequest, status) => {
  expect(getBarcodeStatus(codes[code], now, lastRequest)).toBe(status);
});
