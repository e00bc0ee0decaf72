export type BackKey = {
  /**
   * The listener says whether it used the key. The latest is asked first; if nobody uses the key, it leaves the app.
   * Gives the function that ends it.
   */
  subscribe(listener: () => boolean): () => void;
};
