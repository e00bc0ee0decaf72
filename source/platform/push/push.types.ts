export type Push = {
  /** Whether the customer lets the app show notifications; asks him the first time. */
  requestPermission(): Promise<boolean>;
  /** Registers the phone for pushes and gives its token; null where pushes are not set up. */
  getToken(): Promise<string | null>;
  /** Calls the listener with each push that arrives while the app runs; gives the function that ends it. */
  subscribe(listener: (payload: unknown) => void): () => void;
  /** The same for each press on a notification that the phone shows. */
  subscribeToPresses(listener: (payload: unknown) => void): () => void;
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>;
};
