/** Starts the app anew: every screen, store and timer goes. The launch link stays. */
export type Restart = () => Promise<void>;
