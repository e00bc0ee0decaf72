export type Clipboard = {
  read(): Promise<string>;
  write(text: string): Promise<void>;
};
