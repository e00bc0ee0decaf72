import { protectedStorage } from '../../platform/storage/protected-storage';
import { storage } from '../../platform/storage/storage';
import type { KeyValueStorage } from '../../platform/storage/storage.types';

/**
 * Tokens lie in the protected storage. The app's earlier versions kept them in the ordinary one: from there a token
 * moves over when it is first read, and an update leaves its customer signed in.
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
      // A phone that can't protect the token still has it where it was.
      const earlier = await storage.read(key);
      if (earlier === null) throw error;
      return earlier;
    }
  },

  async write(key, text) {
    await protectedStorage.write(key, text);
    await storage.remove(key);
  },

  /** Whatever becomes of the one, the other forgets: what stayed behind would bring an ended session back. */
  async remove(key) {
    try {
      await storage.remove(key);
    } finally {
      await protectedStorage.remove(key);
    }
  },
};
