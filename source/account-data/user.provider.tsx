import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../core/stores/store';
import { createStoreProvider } from '../core/stores/store-provider';
import type { Bonuses, CardBarcode, ClubCard, SavedDelivery, User, UserNotifications } from '../core/user/user.schema';
import { dropAccount } from './account-operation';

/** The customer's data. Each part is null for a guest, and until it has loaded. */
export type Account = {
  user: User | null;
  userNotifications: UserNotifications | null;
  /** The club card's number and holder. */
  userDC: ClubCard | null;
  userDeliveryHistory: SavedDelivery[] | null;
  /** The masked number, as the server returns it. */
  bankCardNumber: string | null;
  bonuses: Bonuses | null;
  /** The club card's barcode for the till. It expires soon, when `getMonotonicTime()` reaches `validUntil`. */
  barcode: (CardBarcode & { validUntil: number }) | null;
  /** Whether the last attempt to load `user` failed. If so, there is no point in waiting for `user`. */
  isUserLoadFailed: boolean;
};
const noAccount: Account = {
  user: null,
  userNotifications: null,
  userDC: null,
  userDeliveryHistory: null,
  bankCardNumber: null,
  bonuses: null,
  barcode: null,
  isUserLoadFailed: false,
};

/** The user store as the `*.method.ts` files see it: only the data, without the store's operations. */
export type UserStore = Store<Account, AppContext>;

const bindOperations = (store: UserStore, { loadMethod } = store.context) => ({
  getBarcode: loadMethod(() => import('./club-card/getBarcode.method'), store),
  promoInformerSubscribe: loadMethod(() => import('./newsletters/promoInformerSubscribe.method'), store),
  getDiscountCard: loadMethod(() => import('./club-card/getDiscountCard.method'), store),
  getDiscountCardBonus: loadMethod(() => import('./club-card/getDiscountCardBonus.method'), store),
  getDiscountCardBonuses: loadMethod(() => import('./club-card/getDiscountCardBonuses.method'), store),
  createDiscountCard: loadMethod(() => import('./club-card/createDiscountCard.method'), store),
  updateDiscountCard: loadMethod(() => import('./club-card/updateDiscountCard.method'), store),
  authByGoogle: loadMethod(() => import('./sign-in/authByGoogle.method'), store),
  registrationByPhone: loadMethod(() => import('./sign-in/registrationByPhone.method'), store),
  activatePhoneCode: loadMethod(() => import('./sign-in/activatePhoneCode.method'), store),
  getUserBankCardNumber: loadMethod(() => import('./bank-card/getUserBankCardNumber.method'), store),
  deleteUserBankCard: loadMethod(() => import('./bank-card/deleteUserBankCard.method'), store),
  saveUserBankCard: loadMethod(() => import('./bank-card/saveUserBankCard.method'), store),
  getUserBankCard: loadMethod(() => import('./bank-card/getUserBankCard.method'), store),
  getUser: loadMethod(() => import('./getUser.method'), store),
  saveUser: loadMethod(() => import('./saveUser.method'), store),
  saveUserEmail: loadMethod(() => import('./contacts/saveUserEmail.method'), store),
  sendEmailConfirmationCode: loadMethod(() => import('./contacts/sendEmailConfirmationCode.method'), store),
  sendPhoneConfirmationCode: loadMethod(() => import('./contacts/sendPhoneConfirmationCode.method'), store),
  saveUserPhone: loadMethod(() => import('./contacts/saveUserPhone.method'), store),
  saveUserNotifications: loadMethod(() => import('./newsletters/saveUserNotifications.method'), store),
  logout: loadMethod(() => import('./sign-in/logout.method'), store),
  deleteUserProfile: loadMethod(() => import('./deleteUserProfile.method'), store),
  // Nobody calls these yet.
  getUserDeliveryHistory: loadMethod(() => import('./deliveries/getUserDeliveryHistory.method'), store),
  setDefaultDelivery: loadMethod(() => import('./deliveries/setDefaultDelivery.method'), store),
  deleteDelivery: loadMethod(() => import('./deliveries/deleteDelivery.method'), store),
  callbackRequest: loadMethod(() => import('./callbackRequest.method'), store),
  newsSubscribe: loadMethod(() => import('./newsletters/newsSubscribe.method'), store),
  newsGameSubscribe: loadMethod(() => import('./newsletters/newsGameSubscribe.method'), store),
  authByFacebook: loadMethod(() => import('./sign-in/authByFacebook.method'), store),
  registrationByApple: loadMethod(() => import('./sign-in/registrationByApple.method'), store),
});

export type UserContext = Account & ReturnType<typeof bindOperations>;

export const userContext = createContext<StoreApi<UserContext> | null>(null);
userContext.displayName = 'userContext';
export const useUserContext = createAccessor(
  userContext,
  'User components cannot be rendered outside the User Provider',
);

export const createUserStore = (app: AppContext) =>
  makeStore<UserContext, AppContext>(app, (store) => {
    app.onSessionChange(() => dropAccount(store, noAccount));
    return { ...noAccount, ...bindOperations(store) };
  });

export const UserProvider = createStoreProvider(userContext, createUserStore);
