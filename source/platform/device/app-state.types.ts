export type AppStateName = 'active' | 'background' | 'inactive';

export type AppState = {
  current(): AppStateName;
  /** Calls the listener at each change; returns the function that unsubscribes it. */
  subscribe(listener: (state: AppStateName) => void): () => void;
};
