import type { KeyValueStorage } from './storage.types';

/** Marks what is protected on a phone. A page has no protected place; customers never run this build. */
export const PROTECTED = 'protected.';

export const protectedStorage: KeyValueStorage = {
  read: async (key) => localStorage.getItem(PROTECTED + key),
  write: async (key, text) => localStorage.setItem(PROTECTED + key, text),
  remove: async (key) => localStorage.removeItem(PROTECTED + key),
};
