import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type {
  Bonuses,
  CardBarcode,
  ClubCard,
  SavedDelivery,
  User,
  UserNotifications,
} from '../../core/user/user.schema';

/** All of it is null for a guest, and until it has been loaded. */
export type Account = {
  user: User | null;
  userNotifications: UserNotifications | null;
  /** What is printed on the club card. */
  userDC: ClubCard | null;
  userDeliveryHistory: SavedDelivery[] | null;
  /** Masked, as the server gives it. */
  bankCardNumber: string | null;
  bonuses: Bonuses | null;
  /** Of the club card, for the till. It soon runs out. */
  barcode: CardBarcode | null;
  /** The last try to load the user failed, so whoever waits for him would wait in vain. */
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

/** As the server operations see it. */
export type UserStore = Store<Account, AppContext>;

const bindOperations = (store: UserStore, { loadMethod } = store.context) => ({
  getUserDeliveryHistory: loadMethod(() => import('./getUserDeliveryHistory.method'), store),
  setDefaultDelivery: loadMethod(() => import('./setDefaultDelivery.method'), store),
  deleteDelivery: loadMethod(() => import('./deleteDelivery.method'), store),
  getBarcode: loadMethod(() => import('./getBarcode.method'), store),
  callbackRequest: loadMethod(() => import('./callbackRequest.method'), store),
  newsSubscribe: loadMethod(() => import('./newsSubscribe.method'), store),
  newsGameSubscribe: loadMethod(() => import('./newsGameSubscribe.method'), store),
  promoInformerSubscribe: loadMethod(() => import('./promoInformerSubscribe.method'), store),
  getDiscountCard: loadMethod(() => import('./getDiscountCard.method'), store),
  getDiscountCardBonus: loadMethod(() => import('./getDiscountCardBonus.method'), store),
  getDiscountCardBonuses: loadMethod(() => import('./getDiscountCardBonuses.method'), store),
  createDiscountCard: loadMethod(() => import('./createDiscountCard.method'), store),
  updateDiscountCard: loadMethod(() => import('./updateDiscountCard.method'), store),
  authByFacebook: loadMethod(() => import('./authByFacebook.method'), store),
  authByGoogle: loadMethod(() => import('./authByGoogle.method'), store),
  registrationByPhone: loadMethod(() => import('./registrationByPhone.method'), store),
  registrationByApple: loadMethod(() => import('./registrationByApple.method'), store),
  activatePhoneCode: loadMethod(() => import('./activatePhoneCode.method'), store),
  getUserBankCardNumber: loadMethod(() => import('./getUserBankCardNumber.method'), store),
  deleteUserBankCard: loadMethod(() => import('./deleteUserBankCard.method'), store),
  saveUserBankCard: loadMethod(() => import('./saveUserBankCard.method'), store),
  getUserBankCard: loadMethod(() => import('./getUserBankCard.method'), store),
  getUser: loadMethod(() => import('./getUser.method'), store),
  saveUser: loadMethod(() => import('./saveUser.method'), store),
  saveUserEmail: loadMethod(() => import('./saveUserEmail.method'), store),
  sendEmailConfirmationCode: loadMethod(() => import('./sendEmailConfirmationCode.method'), store),
  sendPhoneConfirmationCode: loadMethod(() => import('./sendPhoneConfirmationCode.method'), store),
  saveUserPhone: loadMethod(() => import('./saveUserPhone.method'), store),
  saveUserNotifications: loadMethod(() => import('./saveUserNotifications.method'), store),
  logout: loadMethod(() => import('./logout.method'), store),
  deleteUserProfile: loadMethod(() => import('./deleteUserProfile.method'), store),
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
    app.onSessionChange(() => store.setState(noAccount));
    return { ...noAccount, ...bindOperations(store) };
  });

export const UserProvider = createStoreProvider(userContext, createUserStore);
