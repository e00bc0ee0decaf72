/** Texts kept under keys. Operations may fail; the caller decides what a failure means. */
export type KeyValueStorage = {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};
