export type GoogleSignIn = {
  /** Lets the customer choose an account and gives its ID token; null: he turned back, or the build has no client id. */
  getIdToken(): Promise<string | null>;
  /** Gives up the app's access to the account, if one is signed in. */
  signOut(): Promise<void>;
};
