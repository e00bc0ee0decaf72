import type { I18n } from '@lingui/core';
import type { ErrorMessages } from '../../core/errors/error-messages';
import { unknownToError } from '../../core/errors/errors';
import type { Api } from '../../core/requests/api';
import { keepUnchanged } from '../../core/stores/start-load';
import type { Account, UserStore } from './user.provider';

type AccountCall = {
  api: Api;
  /** Whose session it was when the call began; null for a guest. */
  customerId: number | null;
  /** Keeps what has been read, unless something newer is held already. */
  keep: (loaded: Partial<Account>) => void;
  /** Keeps what has been written, made of all that is held by now. */
  change: (getChange: (held: Account) => Partial<Account>) => void;
};

// As of which tick each field of a store is known.
const knownSince = new WeakMap<UserStore, Partial<Record<keyof Account, number>>>();
let ticks = 0;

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

    const hold = (fields: Partial<Account>, asOf: number) => {
      if (customerId === null || getCustomerId() !== customerId) return;
      const known = knownSince.get(this) ?? {};
      const held = this.getState();
      const fresh = (Object.keys(fields) as (keyof Account)[]).filter((key) => (known[key] ?? 0) <= asOf);
      knownSince.set(this, { ...known, ...Object.fromEntries(fresh.map((key) => [key, asOf])) });
      const news = fresh
        .map((key) => [key, keepUnchanged(held[key], fields[key])] as const)
        .filter(([key, value]) => held[key] !== value);
      if (news.length > 0) this.setState(Object.fromEntries(news));
    };

    try {
      return await run(
        {
          api,
          customerId,
          keep: (loaded) => hold(loaded, startedAt),
          change: (getChange) => hold(getChange(this.getState()), ++ticks),
        },
        ...given,
      );
    } catch (error) {
      return handleErrorWithMessages(unknownToError(error).setScope(`UserProvider [${name}.method]`), getMessages);
    }
  };
}
