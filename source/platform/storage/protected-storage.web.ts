import type { KeyValueStorage } from './storage.types';

/**
 * Prefix for the keys of values that are protected on a phone. A browser page has no protected storage, but customers
 * never use the browser build.
 */
export const PROTECTED = 'protected.';

export const protectedStorage: KeyValueStorage = {
  read: async (key) => localStorage.getItem(PROTECTED + key),
  write: async (key, text) => localStorage.setItem(PROTECTED + key, text),
  remove: async (key) => localStorage.removeItem(PROTECTED + key),
};
