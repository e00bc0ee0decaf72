/** In milliseconds. Signing in or out waits no longer than this for the customer's data to be saved in the account. */
export const SESSION_CHANGE_TIMEOUT = 10_000;
