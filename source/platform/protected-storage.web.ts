import type { KeyValueStorage } from './storage.types';
import { storage } from './storage';

// A page has no protected place; customers never run this build.
export const protectedStorage: KeyValueStorage = storage;
