import { PROTECTED } from './protected-storage.web';
import type { ListedStorage } from './storage.types';

const isOrdinary = (key: string) => !key.startsWith(PROTECTED);

export const storage: ListedStorage = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
  readKeys: async () => Object.keys(localStorage).filter(isOrdinary),
  readAll: async () => Object.entries(localStorage).filter(([key]) => isOrdinary(key)),
  removeMany: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
};
