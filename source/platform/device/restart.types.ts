/** Restarts the app, which discards all screens, stores and timers. The launch link stays. */
export type Restart = () => Promise<void>;
