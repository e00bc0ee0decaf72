/** Asks the app store for its review prompt. Whether it shows is up to the store; without a store nothing happens. */
export type RequestStoreReview = () => Promise<void>;
