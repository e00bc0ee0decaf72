export type Links = {
  /** The link that launched the app; null if it was opened by its icon. The same for the whole run. */
  getLaunchLink(): Promise<string | null>;
  /** Calls the listener for each link that arrives while the app runs; gives the function that ends it. */
  subscribe(listener: (link: string) => void): () => void;
  /** Whether the phone has an app for the address: a web page, "tel:", "mailto:", a store page, a messenger. */
  canOpen(address: string): Promise<boolean>;
  open(address: string): Promise<void>;
  /** Opens the app's own page in the phone's settings. */
  openAppSettings(): Promise<void>;
};
