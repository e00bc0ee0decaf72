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

// Each test is a run of the app of its own.
const start = async () => {
  vi.resetModules();
  return import('./storage');
};

beforeEach(() => {
  open.clear();
  secret.clear();
  phone.refuses = false;
});

it('lists the protected values too, after all that is being written', async () => {
  const { readStoredTexts, setAsyncStorageData } = await start();
  void setAsyncStorageData('language', 'ru');
  void setAsyncStorageData('PHPSESSID', 'a token');
  expect(await readStoredTexts()).toEqual([
    ['language', '"ru"'],
    ['PHPSESSID', '"a token"'],
  ]);
});

it('forgets all but what it is told to keep, also what is written before and after', async () => {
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

it('loses nothing if the phone refuses to forget the tokens', async () => {
  const { clearAsyncStorage, setAsyncStorageData } = await start();
  await setAsyncStorageData('language', 'ru');
  phone.refuses = true;
  await expect(clearAsyncStorage([])).rejects.toThrow('Locked');
  await setAsyncStorageData('theme', 'DARK');
  expect(Object.fromEntries(open)).toEqual({ language: '"ru"', theme: '"DARK"' });
});

describe("an earlier version's token in the ordinary storage", () => {
  const readPlaces = () => [open, secret].map((place) => place.get('PHPSESSID'));

  it('moves to the protected one as it is read, and counts no more once that has another', async () => {
    const { getAsyncStorageData, readStoredTexts } = await start();
    open.set('PHPSESSID', '"earlier"').set('USER_TEMP_STAGE_TOKEN', '"staged"');
    const listed = readStoredTexts();
    expect(await getAsyncStorageData('PHPSESSID')).toBe('earlier');
    expect(await listed).toEqual([...secret]);
    expect([[...open.keys()], [...secret.keys()]]).toEqual([[], ['PHPSESSID', 'USER_TEMP_STAGE_TOKEN']]);

    open.set('PHPSESSID', '"left behind"');
    expect(await getAsyncStorageData('PHPSESSID')).toBe('earlier');
  });

  it('stays and serves on a phone that protects nothing, until the session ends', async () => {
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
    ['a refusal', ({ removeAsyncStorageDataIf }) => removeAsyncStorageDataIf('PHPSESSID', 'token')],
    ['clearing the phone', ({ clearAsyncStorage }) => clearAsyncStorage([])],
  ])('is gone after %s, wherever the token lay', async (_what, end) => {
    const storage = await start();
    for (const places of [[open], [secret], [open, secret]]) {
      for (const place of places) place.set('PHPSESSID', '"token"');
      await end(storage);
      expect(readPlaces()).toEqual([undefined, undefined]);
    }
  });
});
