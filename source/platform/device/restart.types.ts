/**
 * Restarts the app, which discards all screens, stores and timers. The phone then reports the same launch link again.
 */
export type Restart = () => Promise<void>;
