import { storage } from './storage';
import type { KeyValueStorage } from './storage.types';

// A page has no protected place; customers never run this build.
export const protectedStorage: KeyValueStorage = storage;
