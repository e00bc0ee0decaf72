export type BackKey = {
  /**
   * The listener returns whether it has handled the back key. The latest listener is called first; if none handles the
   * key, the phone leaves the app. Returns the function that unsubscribes the listener.
   */
  subscribe(listener: () => boolean): () => void;
};
