import type { z } from 'zod';
import { ValidationError } from '../errors/errors';
import { logger } from '../errors/logger';
import { createQueue } from '../stores/queue';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from './storage';

function parseEntries(text: unknown): unknown[] | null {
  try {
    const entries: unknown = typeof text === 'string' ? JSON.parse(text || '[]') : null;
    return Array.isArray(entries) ? entries : null;
  } catch {
    return null;
  }
}

/**
 * Returns a function that runs tasks on a stored list, one after another, each with the current entries. The list is
 * stored as a JSON string inside the storage's own JSON.
 *
 *   await withList((ids, write) => write([7, ...ids]));
 */
export function createStoredList<Entry>(key: string, entrySchema: z.ZodType<Entry>) {
  const inTurn = createQueue();

  const save = (entries: Entry[]) =>
    entries.length > 0 ? setAsyncStorageData(key, JSON.stringify(entries)) : removeAsyncStorageData(key);

  async function write(entries: Entry[]) {
    if (!(await save(entries))) throw new ValidationError(`The phone did not keep "${key}"`);
  }

  async function read() {
    const text = await getAsyncStorageData(key);
    if (text === null) return [];
    const found = parseEntries(text);
    const entries = (found ?? []).flatMap((entry) => entrySchema.safeParse(entry).data ?? []);
    if (entries.length !== found?.length) {
      logger.warn(new ValidationError('Spoilt entries were dropped').setScope('read [stored-list]', { key }));
      await save(entries);
    }
    return entries;
  }

  return <Result>(task: (entries: Entry[], writeEntries: typeof write) => Result | Promise<Result>) =>
    inTurn(async () => task(await read(), write));
}
