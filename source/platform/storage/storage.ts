import AsyncStorage from '@react-native-async-storage/async-storage';
import type { ListedStorage } from './storage.types';

export const storage: ListedStorage = {
  read: (key) => AsyncStorage.getItem(key),
  write: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
  readKeys: () => AsyncStorage.getAllKeys(),
  readAll: async () => AsyncStorage.multiGet(await AsyncStorage.getAllKeys()),
  removeMany: (keys) => AsyncStorage.multiRemove(keys),
};
