import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../core/stores/store';
import { createStoreProvider } from '../core/stores/store-provider';
import type { FullUser, User, UserNotifications } from '../core/user/user.schema';

type Account = {
  /** Both are null for a guest, and until they have been loaded. */
  user: User | null;
  userNotifications: UserNotifications | null;
  /** The last try to load them failed, so whoever waits for them would wait in vain. */
  isUserLoadFailed: boolean;
};
const noAccount: Account = { user: null, userNotifications: null, isUserLoadFailed: false };

export type UserContext = Account & { getUser: (userId: number | null | undefined) => Promise<FullUser> };
export type UserStore = Store<UserContext, AppContext>;

export const userContext = createContext<StoreApi<UserContext> | null>(null);
userContext.displayName = 'userContext';
export const useUserContext = createAccessor(
  userContext,
  'User components cannot be rendered outside the User Provider',
);

export const createUserStore = (app: AppContext) =>
  makeStore<UserContext, AppContext>(app, (store) => {
    app.onSessionChange(() => store.setState(noAccount));
    return { ...noAccount, getUser: app.loadMethod(() => import('./getUser.method'), store) };
  });

export const UserProvider = createStoreProvider(userContext, createUserStore);
