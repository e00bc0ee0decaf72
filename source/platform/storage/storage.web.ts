import type { KeyValueStorage } from './storage.types';

export const storage: KeyValueStorage = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
};
