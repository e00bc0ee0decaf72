/** Stores strings by key. Operations may fail; the caller decides what a failure means. */
export type KeyValueStorage = {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

/** A storage that can also list its keys and values. The protected storage can't: it only finds a value by its key. */
export type ListedStorage = KeyValueStorage & {
  readKeys(): Promise<readonly string[]>;
  readAll(): Promise<readonly (readonly [key: string, text: string | null])[]>;
  removeMany(keys: string[]): Promise<void>;
};
