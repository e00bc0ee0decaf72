import type { FullUser } from '../source/core/user/user.schema';

/** A customer's record in which every value that can be missing is null. */
export const testUser = (id: number, fields: Partial<FullUser> = {}): FullUser => ({
  id,
  role: 'user',
  name: null,
  surname: null,
  middleName: null,
  gender: null,
  birthday: null,
  email: null,
  phone: null,
  phoneCodeConfirmed: true,
  confirmed: true,
  card: null,
  cityLinkUnique: null,
  indexCOATSU: null,
  refCity: null,
  refPost: null,
  ownSizes: { clothesSize: null, shoesSize: null, accessoriesSize: null },
  cart: { cartItems: null },
  unsubscriptionTypes: null,
  viberNotifications: null,
  mobilePushNotifications: null,
  smsNotifications: null,
  emailNotifications: null,
  ...fields,
});
