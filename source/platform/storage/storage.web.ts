import type { ListedStorage } from './storage.types';

export const storage: ListedStorage = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
  readKeys: async () => Object.keys(localStorage),
  readAll: async () => Object.entries(localStorage),
  removeMany: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
};
