/** Texts kept under keys. Operations may fail; the caller decides what a failure means. */
export type KeyValueStorage = {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

/** The protected storage can tell of nothing that it is not asked for by its key. */
export type ListedStorage = KeyValueStorage & {
  readKeys(): Promise<readonly string[]>;
  readAll(): Promise<readonly (readonly [key: string, text: string | null])[]>;
  removeMany(keys: string[]): Promise<void>;
};
