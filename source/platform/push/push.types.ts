export type Push = {
  /** Whether the customer lets the app show notifications; asks him the first time. */
  requestPermission(): Promise<boolean>;
  /** Names the channel of all the app's notifications, which the customer finds in the phone's settings. */
  nameChannel(name: string): Promise<void>;
  /** Registers the phone for pushes and gives its token; null where pushes are not set up. */
  getToken(): Promise<string | null>;
  /**
   * Calls the listener with each push that arrives while the app is in front, first with those that nobody has heard
   * yet. The phone shows none of them. Gives the function that ends it.
   */
  subscribe(listener: (payload: unknown) => void): () => void;
  /** The same for each press on a notification that the phone shows, first with the one that started the app. */
  subscribeToPresses(listener: (payload: unknown) => void): () => void;
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>;
};
