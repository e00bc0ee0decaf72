export type AppStateName = 'active' | 'background' | 'inactive';

export type AppState = {
  current(): AppStateName;
  /** Calls the listener at each change; gives the function that ends it. */
  subscribe(listener: (state: AppStateName) => void): () => void;
};
