/** Milliseconds for which the customer waits on his way in or out until his goods are in the account. */
export const SESSION_CHANGE_TIMEOUT = 10_000;
