export type Push = {
  /** Whether the customer lets the app show notifications; asks them the first time. */
  requestPermission(): Promise<boolean>;
  /** Names the channel of all the app's notifications. The customer sees this name in the phone's settings. */
  nameChannel(name: string): Promise<void>;
  /** Registers the phone for pushes and returns its token; null if pushes are not set up. */
  getToken(): Promise<string | null>;
  /**
   * Calls the listener with each push that arrives while the app is in the foreground, first with those that arrived
   * while there was no listener. The phone itself shows none of these pushes. Returns the function that unsubscribes
   * the listener.
   */
  subscribe(listener: (payload: unknown) => void): () => void;
  /**
   * Calls the listener with each notification that the customer presses, first with the one that started the app.
   * Returns the function that unsubscribes the listener.
   */
  subscribeToPresses(listener: (payload: unknown) => void): () => void;
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>;
};
