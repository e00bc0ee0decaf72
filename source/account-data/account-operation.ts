import type { I18n } from '@lingui/core';
import type { ErrorMessages } from '../core/errors/error-messages';
import { unknownToError } from '../core/errors/errors';
import type { Api } from '../core/requests/api';
import { publish } from '../core/stores/track-latest-call';
import type { Account, UserStore } from './user.provider';

/** Some fields, or how to make them of all that is held by now; null where there is nothing to make. */
type News = Partial<Account> | ((held: Account) => Partial<Account> | null);

type AccountCall = {
  api: Api;
  /** Whose session it was when the call began; null for a guest. */
  customerId: number | null;
  /** Keeps what has been read, unless something newer is held already. */
  publishIfLatest: (loaded: News) => void;
  /** Keeps what has been written. */
  change: (written: News) => void;
};

// As of which tick each field of a store is known.
const knownSince = new WeakMap<UserStore, Partial<Record<keyof Account, number>>>();
let ticks = 0;

/** For whoever is here now: what was asked before him does not count any more. */
export function dropAccount(store: UserStore, nothing: Account) {
  const now = ++ticks;
  knownSince.set(store, Object.fromEntries(Object.keys(nothing).map((key) => [key, now])));
  store.setState(nothing);
}

/**
 * Makes a server operation of the account. Its answer is kept only while the customer is there who asked, and a
 * failure gets the customer's text for the server's code.
 */
export function accountOperation<Given extends unknown[], Result>(
  name: string,
  run: (call: AccountCall, ...given: Given) => Promise<Result>,
  getMessages: (i18n: I18n) => ErrorMessages,
) {
  return async function (this: UserStore, ...given: Given): Promise<Result> {
    const { api, getTechStore, handleErrorWithMessages } = this.context;
    const getCustomerId = () => getTechStore('session')?.id ?? null;
    const customerId = getCustomerId();
    const startedAt = ++ticks;

    const hold = (news: News, asOf: number) => {
      if (customerId === null || getCustomerId() !== customerId) return;
      const known = knownSince.get(this) ?? {};
      const held = this.getState();
      const fields = (typeof news === 'function' ? news(held) : news) ?? {};
      const fresh = (Object.keys(fields) as (keyof Account)[]).filter((key) => (known[key] ?? 0) <= asOf);
      knownSince.set(this, { ...known, ...Object.fromEntries(fresh.map((key) => [key, asOf])) });
      publish(this, Object.fromEntries(fresh.map((key) => [key, fields[key]])));
    };

    try {
      return await run(
        {
          api,
          customerId,
          publishIfLatest: (loaded) => hold(loaded, startedAt),
          change: (written) => hold(written, ++ticks),
        },
        ...given,
      );
    } catch (error) {
      return handleErrorWithMessages(unknownToError(error).setScope(`UserProvider [${name}.method]`), getMessages);
    }
  };
}
