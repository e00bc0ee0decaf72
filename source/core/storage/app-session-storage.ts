import { z } from 'zod';
import { createQueue } from '../stores/queue';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from './storage';

const END_SESSION_TIMESTAMP = 'END_SESSION_TIMESTAMP';
const SESSION_STORAGE = 'SESSION_STORAGE';
const SESSION_LIFETIME = 14_400_000;

const itemsSchema = z.record(z.string(), z.unknown());

export const getSessionStorage = async () =>
  itemsSchema.safeParse(await getAsyncStorageData(SESSION_STORAGE)).data ?? null;
export const updateSessionStorage = (items: Record<string, unknown>) => setAsyncStorageData(SESSION_STORAGE, items);
export const clearSessionStorage = () => removeAsyncStorageData(SESSION_STORAGE);

const inTurn = createQueue();
/** Runs changes one after another. Each reads and rewrites all items, so of two parallel changes one would be lost. */
const change = (operation: (items: Record<string, unknown>) => Promise<boolean> | false) =>
  inTurn(async () => operation((await getSessionStorage()) ?? {}));

/** Keeps items until the app session ends. An empty, zero or false item counts as absent. */
export const appSessionStorage = {
  getItem: async (key: string) => (await inTurn(getSessionStorage))?.[key] || null,
  setItem: (key: string, value: unknown) => change((items) => updateSessionStorage({ ...items, [key]: value })),
  removeItem: (key: string) => change(({ [key]: item, ...others }) => !!item && updateSessionStorage(others)),
};

/** Starts a new app session if none is running. A session lasts four hours, however often the app is opened. */
export async function checkSessionLifecycle() {
  const end = Number(await getAsyncStorageData(END_SESSION_TIMESTAMP));
  const now = Date.now();
  if (now <= end) return;
  await Promise.all([
    end > 0 && clearSessionStorage(),
    setAsyncStorageData(END_SESSION_TIMESTAMP, now + SESSION_LIFETIME),
  ]);
}
