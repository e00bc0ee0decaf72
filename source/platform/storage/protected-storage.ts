import * as SecureStore from 'expo-secure-store';
import type { KeyValueStorage } from './storage.types';

export const protectedStorage: KeyValueStorage = {
  read: (key) => SecureStore.getItemAsync(key),
  write: (key, text) => SecureStore.setItemAsync(key, text),
  remove: (key) => SecureStore.deleteItemAsync(key),
};
