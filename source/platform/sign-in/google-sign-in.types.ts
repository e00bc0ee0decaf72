export type GoogleSignIn = {
  /**
   * Lets the customer choose an account and returns its ID token; null if they cancel or the build has no client id.
   */
  getIdToken(): Promise<string | null>;
  /** If an account is signed in, revokes the app's access to the account and signs it out. */
  signOut(): Promise<void>;
};
