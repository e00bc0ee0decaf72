import { addYears } from 'date-fns';
import type { CartItem, ClubCard, FullUser } from '../../source/core/user/user.schema';
import type { SectionFavorite } from '../../source/settings/subscriptions/subscription.schema';
import type { Product } from '../catalogue/product';
import { findProduct } from './products.seed';

// Customer A has everything that a customer can have, and customer B has nothing. The developer has an account for
// testing the app, with more options on the settings screen.
export const CUSTOMER_A = 101;
export const CUSTOMER_B = 102;
export const DEVELOPER = 100;
export const CARD_A = '2900000012345';

/** The stored record of a user. The cart is stored separately, in `carts`. */
export type KeptUser = Omit<FullUser, 'cart'>;
type KeptSession = { token: string; userId: number };
/** A liked product and the sizes in which it is liked; "" stands for the product as a whole. */
export type KeptWish = { id: number; sizes: string[] };

/** A code that was sent to a phone number or an e-mail address. */
export type SentCode = {
  purpose: 'signIn' | 'savePhone' | 'saveEmail';
  address: string;
  time: string;
  wrongTries: number;
  isUsed: boolean;
};
export type AccountState = 'inactive' | 'blocked' | 'deleted';
/** A subscriber to the newsletter, and the form that was used to subscribe. */
export type Subscriber = { email: string; formType: string };

/** A user of whom the shop knows only the given fields. */
export const createUser = (fields: Partial<KeptUser> & { id: number }): KeptUser => ({
  role: 'user',
  phoneCodeConfirmed: false,
  confirmed: false,
  gender: null,
  email: null,
  phone: null,
  name: null,
  surname: null,
  middleName: null,
  birthday: null,
  cityLinkUnique: null,
  indexCOATSU: null,
  refCity: null,
  refPost: null,
  ownSizes: { clothesSize: null, shoesSize: null, accessoriesSize: null },
  card: null,
  unsubscriptionTypes: null,
  viberNotifications: null,
  mobilePushNotifications: null,
  smsNotifications: null,
  emailNotifications: null,
  ...fields,
});

export const createUsers = (): KeptUser[] => [
  {
    id: CUSTOMER_A,
    role: 'user',
    phoneCodeConfirmed: true,
    confirmed: true,
    gender: 'female',
    email: 'olena@example.com',
    phone: '+380501234567',
    name: 'Олена',
    surname: 'Коваленко',
    middleName: 'Іванівна',
    birthday: '14.05.1990',
    cityLinkUnique: 'kiev',
    indexCOATSU: '8000000000',
    refCity: null,
    refPost: null,
    ownSizes: { clothesSize: 'M', shoesSize: '24.5', accessoriesSize: 'S' },
    card: CARD_A,
    unsubscriptionTypes: ['lowStocks'],
    viberNotifications: false,
    mobilePushNotifications: true,
    smsNotifications: true,
    emailNotifications: true,
  },
  createUser({ id: CUSTOMER_B }),
  createUser({
    id: DEVELOPER,
    role: 'developer',
    gender: 'male',
    email: 'tester@example.com',
    phone: '+380631112233',
    phoneCodeConfirmed: true,
    confirmed: true,
    name: 'Марко',
    surname: 'Бондар',
  }),
];

/** If one of these tokens is stored on a phone, its customer is signed in there. */
export const createSessions = (): KeptSession[] => [
  { token: 'seed-token-a', userId: CUSTOMER_A },
  { token: 'seed-token-b', userId: CUSTOMER_B },
  { token: 'seed-token-developer', userId: DEVELOPER },
];

/** The accounts that customers have with other services, each with the customer's id in the shop. */
export const createLinkedAccounts = (): Record<string, number> => ({ 'google browser-google-token': CUSTOMER_B });

// Carts, wishes, subscriptions, account states and bank cards are stored by the user's id.
export function createCarts(products: Product[]): Record<number, CartItem[] | null> {
  const line = (slug: string, size: string, amount: number) => {
    const { id, articul } = findProduct(products, slug);
    return { id, articul, size, amount };
  };
  return {
    [CUSTOMER_A]: [line('sale', '27', 2), line('plain', 'M', 1), line('one-size', 'UNI', 1)],
    [CUSTOMER_B]: null,
  };
}

export function createWishes(products: Product[]): Record<number, KeptWish[]> {
  const wish = (slug: string, ...sizes: string[]) => ({ id: findProduct(products, slug).id, sizes });
  return {
    [CUSTOMER_A]: [
      wish('new', '23.5', '24'),
      wish('sale', ''),
      wish('out-of-stock', '26.5'),
      wish('capsules', '', '25'),
      wish('no-grid', ''),
      wish('black-friday', 'L', 'S'),
    ],
    [CUSTOMER_B]: [],
  };
}

export const createSubscriptions = (): Record<number, SectionFavorite[]> => ({
  [CUSTOMER_A]: [
    { sectionId: 101, sex: 'female' },
    { sectionId: 101, sex: 'child' },
  ],
  [CUSTOMER_B]: [],
});

/** Accounts that are inactive, blocked or deleted. There are none at first; add a row to change an account's state. */
export const createAccountStates = (): Record<number, AccountState> => ({});

/** The bank card that each customer has saved, with its number as the app shows it. */
export const createBankCards = (now: Date): Record<number, BankCard> => ({ [CUSTOMER_A]: createBankCard(now) });

export type BankCard = { number: string; keptUntil: string };
/** The simulated payment service knows only this card, so all saved bank cards have the same number. */
export const createBankCard = (now: Date): BankCard => ({
  number: '4111********1111',
  keptUntil: addYears(now, 1).toISOString(),
});

/** A club card belongs to the phone number for which it was issued. */
export const createCards = (): (ClubCard & { phone: string })[] => [
  { number: CARD_A, phone: '+380501234567', name: 'Олена', surname: 'Коваленко', birthday: '14.05.1990' },
  { number: '2900000067890', phone: '+380671112233', name: 'Тарас', surname: 'Мельник', birthday: '02.11.1985' },
];
