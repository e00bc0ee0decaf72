import { expect, it } from 'vitest';
import { getBarcodeStatus, type BarcodeStatus, type LastRequest } from './barcode-status.model';

const now = Date.UTC(2026, 11, 1, 12);
const bars = { width: 0, bars: [] };
const codes = {
  'no code': null,
  'a valid code': { endTime: '2026-12-01T12:00:00.001Z', bars },
  'a valid code that has no bars': { endTime: '2026-12-01T12:00:00.001Z', bars: null },
  'a code that ends now': { endTime: '2026-12-01T12:00:00.000Z', bars },
  'an end that can not be read': { endTime: 'soon', bars },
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
  ['a code that ends now', 'ended', 'outdated'],
  ['a code that ends now', 'running', 'loading'],
  ['a code that ends now', 'failed', 'error'],
  ['an end that can not be read', 'ended', 'outdated'],
])('with %s and a request that has %s it is "%s"', (code, lastRequest, status) => {
  expect(getBarcodeStatus(codes[code], now, lastRequest)).toBe(status);
});
