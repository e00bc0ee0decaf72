import { beforeEach, describe, expect, it, vi } from 'vitest';

const open = new Map<string, string>();
const secret = new Map<string, string>();
const phone = vi.hoisted(() => ({ refuses: false }));

vi.mock('../../platform/storage/storage', () => ({
  storage: {
    read: async (key: string) => open.get(key) ?? null,
    write: async (key: string, text: string) => void open.set(key, text),
    remove: async (key: string) => void open.delete(key),
    readKeys: async () => [...open.keys()],
    readAll: async () => [...open],
    async removeMany(keys: string[]) {
      for (const key of keys) open.delete(key);
    },
  },
}));
vi.mock('../../platform/storage/protected-storage', () => {
  const answer = <Result>(operation: () => Result) => {
    if (phone.refuses) throw new Error('Locked');
    return operation();
  };
  return {
    protectedStorage: {
      read: async (key: string) => answer(() => secret.get(key) ?? null),
      write: async (key: string, text: string) => answer(() => void secret.set(key, text)),
      remove: async (key: string) => answer(() => void secret.delete(key)),
    },
  };
});

vi.mock('../errors/logger', () => ({ logger: { warn() {} } }));

// Each test loads the storage module again, as each start of the app does.
const start = async () => {
  vi.resetModules();
  return import('./storage');
};

beforeEach(() => {
  open.clear();
  secret.clear();
  phone.refuses = false;
});

it('lists all values, including protected ones and those that are still being written', async () => {
  const { readStoredTexts, setAsyncStorageData } = await start();
  void setAsyncStorageData('language', 'ru');
  void setAsyncStorageData('PHPSESSID', 'a token');
  expect(await readStoredTexts()).toEqual([
    ['language', '"ru"'],
    ['PHPSESSID', '"a token"'],
  ]);
});

it('clearing the storage leaves only the given keys, even if others are written just before or after', async () => {
  const { clearAsyncStorage, setAsyncStorageData } = await start();
  void setAsyncStorageData('cart', 'lines');
  void setAsyncStorageData('PHPSESSID', 'a token');
  void setAsyncStorageData('theme', 'DARK');
  const isCleared = clearAsyncStorage(['cart']);
  void setAsyncStorageData('theme', 'LIGHT');
  void setAsyncStorageData('PHPSESSID', 'another token');
  await isCleared;
  await setAsyncStorageData('cart', 'newer lines');
  expect([[...open], [...secret]]).toEqual([[['cart', '"newer lines"']], []]);
});

it("clearing the storage deletes nothing if the tokens can't be deleted, and later writes still work", async () => {
  const { clearAsyncStorage, setAsyncStorageData } = await start();
  await setAsyncStorageData('language', 'ru');
  phone.refuses = true;
  await expect(clearAsyncStorage([])).rejects.toThrow('Locked');
  await setAsyncStorageData('theme', 'DARK');
  expect(Object.fromEntries(open)).toEqual({ language: '"ru"', theme: '"DARK"' });
});

describe('tokens that an earlier version left in the ordinary storage', () => {
  const readPlaces = () => [open, secret].map((place) => place.get('PHPSESSID'));

  it('an unprotected token moves to the protected storage when read, but never replaces a token there', async () => {
    const { getAsyncStorageData, readStoredTexts } = await start();
    open.set('PHPSESSID', '"earlier"').set('USER_TEMP_STAGE_TOKEN', '"staged"');
    const listed = readStoredTexts();
    expect(await getAsyncStorageData('PHPSESSID')).toBe('earlier');
    expect(await listed).toEqual([...secret]);
    expect([[...open.keys()], [...secret.keys()]]).toEqual([[], ['PHPSESSID', 'USER_TEMP_STAGE_TOKEN']]);

    open.set('PHPSESSID', '"left behind"');
    expect(await getAsyncStorageData('PHPSESSID')).toBe('earlier');
  });

  it('an unprotected token stays usable until the session ends, even if the protected storage fails', async () => {
    const { getAsyncStorageData, setAsyncStorageData, removeAsyncStorageData } = await start();
    open.set('PHPSESSID', '"earlier"');
    phone.refuses = true;
    expect(await setAsyncStorageData('PHPSESSID', 'earlier')).toBe(false);
    expect(await getAsyncStorageData('PHPSESSID')).toBe('earlier');
    expect(readPlaces()).toEqual(['"earlier"', undefined]);
    await removeAsyncStorageData('PHPSESSID');
    expect(await getAsyncStorageData('PHPSESSID')).toBeNull();
  });

  it.each<[what: string, end: (storage: typeof import('./storage')) => Promise<unknown>]>([
    ['a sign-out', ({ removeAsyncStorageData }) => removeAsyncStorageData('PHPSESSID')],
    ['a refusal by the server', ({ removeAsyncStorageDataIf }) => removeAsyncStorageDataIf('PHPSESSID', 'token')],
    ['clearing all data', ({ clearAsyncStorage }) => clearAsyncStorage([])],
  ])('%s deletes the token from the ordinary and the protected storage', async (_what, end) => {
    const storage = await start();
    for (const places of [[open], [secret], [open, secret]]) {
      for (const place of places) place.set('PHPSESSID', '"token"');
      await end(storage);
      expect(readPlaces()).toEqual([undefined, undefined]);
    }
  });
});
