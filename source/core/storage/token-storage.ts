import { protectedStorage } from '../../platform/storage/protected-storage';
import { storage } from '../../platform/storage/storage';
import type { KeyValueStorage } from '../../platform/storage/storage.types';

/**
 * Stores tokens in the phone's protected storage. Earlier versions of the app used the ordinary storage. A token from
 * there is moved when it is first read, so customers stay signed in after an update.
 */
export const tokenStorage: KeyValueStorage = {
  async read(key) {
    try {
      const text = await protectedStorage.read(key);
      if (text !== null) return text;
      const earlier = await storage.read(key);
      if (earlier !== null) await tokenStorage.write(key, earlier);
      return earlier;
    } catch (error) {
      // If the protected storage fails, an earlier version's token may still be in the ordinary storage.
      const earlier = await storage.read(key);
      if (earlier === null) throw error;
      return earlier;
    }
  },

  async write(key, text) {
    await protectedStorage.write(key, text);
    await storage.remove(key);
  },

  /** Removes the token from both storages, even if one fails: a token left behind would restore an ended session. */
  async remove(key) {
    try {
      await storage.remove(key);
    } finally {
      await protectedStorage.remove(key);
    }
  },
};
