import { protectedStorage } from '../../platform/storage/protected-storage';
import { storage } from '../../platform/storage/storage';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { createKeyedQueue } from '../stores/queue';
import { tokenStorage } from './token-storage';

export const PHPSESSID = 'PHPSESSID';
/** The tester's sessions of the three environments. */
export const USER_TEMP_PROD_TOKEN = 'USER_TEMP_PROD_TOKEN';
export const USER_TEMP_STAGE_TOKEN = 'USER_TEMP_STAGE_TOKEN';
export const USER_TEMP_DEV_TOKEN = 'USER_TEMP_DEV_TOKEN';
/** The chain's site keeps it; the app only knows that it is secret. */
export const USER_MANAGE_TOKEN = 'USER_MANAGE_TOKEN';
export const CHANGE_PHONE_TRY = 'changePhoneTry';
/** The app's version at which the customer put off an update. */
export const SKIPPED_STORAGE_VERSION = 'skippedStorageVersion';

const protectedKeys = [PHPSESSID, USER_TEMP_PROD_TOKEN, USER_TEMP_STAGE_TOKEN, USER_TEMP_DEV_TOKEN];
/** Whoever shows what the phone keeps hides these. */
export const TOKEN_KEYS: readonly string[] = [...protectedKeys, USER_MANAGE_TOKEN];
const storageOf = (key: string) => (protectedKeys.includes(key) ? tokenStorage : storage);

const inTurn = createKeyedQueue<string>();
const reported = new Set<string>();
/** Once the phone has been cleared, all that may still be written until the app starts anew. */
let writableKeys: readonly string[] | null = null;
const isWritable = (key: string) => !writableKeys || writableKeys.includes(key);

/**
 * Runs the operations on one key in the order in which they were asked for. A failure gives the fallback and one
 * warning, until the key has worked again: whoever reads a broken value at each redraw must not flood the log.
 */
function operate<Result, Fallback>(
  name: string,
  key: string,
  operation: () => Promise<Result>,
  fallback: Fallback,
): Promise<Result | Fallback> {
  const report = `${name} ${key}`;
  return inTurn([key], async () => {
    try {
      const result = await operation();
      reported.delete(report);
      return result;
    } catch (error) {
      if (!reported.has(report)) logger.warn(unknownToError(error).setScope(`${name} [storage]`, { key }));
      reported.add(report);
      return fallback;
    }
  });
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // The engine's own message quotes the value.
    throw new Error('The stored text is not JSON');
  }
}

const read = async (key: string) => {
  const text = await storageOf(key).read(key);
  return text ? parse(text) : null;
};

const write = (name: string, key: string, getText: () => string): Promise<boolean> =>
  operate(
    name,
    key,
    async () => {
      if (isWritable(key)) await storageOf(key).write(key, getText());
      return true;
    },
    false,
  );

/** Gives false if the phone refuses the value. */
export const setAsyncStorageData = (key: string, value: unknown) =>
  write('setAsyncStorageData', key, () => JSON.stringify(value ?? null));

/** For the few keys whose value is the text itself, not JSON. */
export const setAsyncStorageText = (key: string, text: string) => write('setAsyncStorageText', key, () => text);
export const getAsyncStorageText = (key: string): Promise<string | null> =>
  operate('getAsyncStorageText', key, () => storageOf(key).read(key), null);

/** Null for what is not there or can't be read. Whoever relies on the shape checks it with a schema. */
export const getAsyncStorageData = (key: string): Promise<unknown> =>
  operate('getAsyncStorageData', key, () => read(key), null);

export const removeAsyncStorageData = (key: string): Promise<boolean> =>
  operate(
    'removeAsyncStorageData',
    key,
    async () => {
      await storageOf(key).remove(key);
      return true;
    },
    false,
  );

/** Removes the value only if it is still this one, and tells whether it was. */
export const removeAsyncStorageDataIf = (key: string, value: unknown): Promise<boolean> =>
  operate(
    'removeAsyncStorageData',
    key,
    async () => {
      if ((await read(key)) !== value) return false;
      await storageOf(key).remove(key);
      return true;
    },
    false,
  );

export const getAsyncStorageMultiData = (keys: string[]): Promise<[string, unknown][]> =>
  Promise.all(keys.map(async (key): Promise<[string, unknown]> => [key, await getAsyncStorageData(key)]));

/** Everything that the phone keeps, as the texts that it keeps. Fails if the phone does. */
export const readStoredTexts = (): Promise<[key: string, text: string][]> =>
  inTurn(null, async () => {
    const open = (await storage.readAll()).filter(([key]) => !protectedKeys.includes(key));
    const secret = await Promise.all(protectedKeys.map(async (key) => [key, await tokenStorage.read(key)] as const));
    return [...open, ...secret].flatMap(([key, text]) => (text === null ? [] : [[key, text]]));
  });

/**
 * Forgets everything but these keys, and whatever else this run of the app would write. To be followed by a restart.
 * Fails if the phone does.
 */
export const clearAsyncStorage = (keptKeys: readonly string[]): Promise<void> =>
  inTurn(null, async () => {
    await Promise.all(protectedKeys.map((key) => protectedStorage.remove(key)));
    await storage.removeMany((await storage.readKeys()).filter((key) => !keptKeys.includes(key)));
    writableKeys = keptKeys;
  });

export const appStorage = {
  setItem: setAsyncStorageData,
  getItem: getAsyncStorageData,
  removeItem: removeAsyncStorageData,
};
