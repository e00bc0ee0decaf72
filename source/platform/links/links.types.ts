export type Links = {
  /**
   * The link that opened the app's window, or the latest link that has arrived since; null if the app was opened by its
   * icon. A restart does not change this link.
   */
  getLaunchLink(): Promise<string | null>;
  /** Calls the listener for each link that arrives while the app runs; returns the function that unsubscribes it. */
  subscribe(listener: (link: string) => void): () => void;
  /** Whether the phone has an app for the address: a web page, "tel:", "mailto:", a store page, a messenger. */
  canOpen(address: string): Promise<boolean>;
  open(address: string): Promise<void>;
  /** Opens the app's own page in the phone's settings. */
  openAppSettings(): Promise<void>;
};
