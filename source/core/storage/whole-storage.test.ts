import { beforeEach, expect, it, vi } from 'vitest';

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
vi.mock('../../platform/storage/protected-storage', () => ({
  protectedStorage: {
    read: async (key: string) => secret.get(key) ?? null,
    write: async (key: string, text: string) => void secret.set(key, text),
    async remove(key: string) {
      if (phone.refuses) throw new Error('Locked');
      secret.delete(key);
    },
  },
}));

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
