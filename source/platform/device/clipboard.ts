import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './clipboard.types';

export const clipboard: Clipboard = {
  read: () => getStringAsync(),
  write: async (text) => void (await setStringAsync(text)),
};
