import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { logger } from '../errors/logger';
import {
  getAsyncStorageData,
  getAsyncStorageMultiData,
  getAsyncStorageText,
  PHPSESSID,
  removeAsyncStorageData,
  removeAsyncStorageDataIf,
  setAsyncStorageData,
  setAsyncStorageText,
} from './storage';

const texts = new Map<string, string>();
const phone = {
  getItem: (key: string) => texts.get(key) ?? null,
  setItem: (key: string, text: string) => void texts.set(key, text),
  removeItem: (key: string) => void texts.delete(key),
};
let warn = vi.spyOn(logger, 'warn');

beforeEach(() => {
  texts.clear();
  vi.stubGlobal('localStorage', phone);
  warn = vi.spyOn(logger, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('stores values as JSON', async () => {
  expect(await setAsyncStorageData('language', 'ru')).toBe(true);
  expect(texts.get('language')).toBe('"ru"');
  expect(await getAsyncStorageData('language')).toBe('ru');
  expect(await removeAsyncStorageData('language')).toBe(true);
  expect(await getAsyncStorageData('language')).toBeNull();
});

it('stores a plain string unchanged', async () => {
  expect(await getAsyncStorageText('informer')).toBeNull();
  expect(await setAsyncStorageText('informer', 'hide')).toBe(true);
  expect(texts.get('informer')).toBe('hide');
  expect(await getAsyncStorageText('informer')).toBe('hide');
});

it('reads values that are still being written, and removes a value only if it equals the expected one', async () => {
  void setAsyncStorageData(PHPSESSID, 'first');
  void setAsyncStorageData(PHPSESSID, 'second');
  expect(await removeAsyncStorageDataIf(PHPSESSID, 'first')).toBe(false);
  const isRemoved = removeAsyncStorageDataIf(PHPSESSID, 'second');
  void setAsyncStorageData(PHPSESSID, 'third');
  expect(await getAsyncStorageData(PHPSESSID)).toBe('third');
  expect(await isRemoved).toBe(true);
});

it('treats a value that is not JSON as missing, and logs one warning without quoting the value', async () => {
  texts.set('orderFormData', '{"name":"Олена"');
  texts.set('theme', '7');
  expect(await getAsyncStorageData('orderFormData')).toBeNull();
  expect(await getAsyncStorageMultiData(['orderFormData', 'theme'])).toEqual([
    ['orderFormData', null],
    ['theme', 7],
  ]);

  expect(warn).toHaveBeenCalledTimes(1);
  const [error] = warn.mock.calls[0]!;
  expect(error).toMatchObject({
    payload: { scope: 'getAsyncStorageData [storage]', scopeData: { key: 'orderFormData' } },
  });
  expect(String(error)).not.toContain('Олена');
});

it('reading, writing or removing a value never throws, even if every call to the storage fails', async () => {
  const refuse = () => {
    throw new Error('QuotaExceededError');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse, removeItem: refuse });
  const results = [
    await setAsyncStorageData('cart', [{ id: 1 }]),
    await getAsyncStorageData('cart'),
    await removeAsyncStorageData('cart'),
    await setAsyncStorageText('informer', 'hide'),
    await getAsyncStorageText('informer'),
  ];
  expect(results).toEqual([false, null, false, false, null]);
  expect(warn).toHaveBeenCalledTimes(5);
});
