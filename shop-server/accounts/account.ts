import type { FullUser } from '../../source/core/user/user.schema';
import { Refusal, type Call } from '../call';
import { createUser, type AccountState, type KeptUser } from '../seed/customers.seed';
import type { Shop } from '../shop';

type StateCodes = Partial<Record<AccountState, number>>;

/** The customer's record for the app, with the cart that all of the customer's devices share. */
export const readUser = ({ data }: Shop, user: KeptUser): FullUser => ({
  ...user,
  cart: { cartItems: data.carts[user.id] ?? null },
});

/** Refuses an inactive, blocked or deleted account, if `codes` has an error code for that state. */
export function refuseByState({ data }: Shop, { id }: KeptUser, codes: StateCodes) {
  const state = data.accountStates[id];
  const code = state && codes[state];
  if (code) throw new Refusal(code);
}

/** Returns the customer who makes the call. `foreign` is the error code if the path names somebody else's account. */
export function getAccount({ shop, customer, params }: Call, codes: StateCodes & { foreign?: number }) {
  const { userId = String(customer.id) } = params;
  if (userId !== String(customer.id)) throw new Refusal(codes.foreign ?? 403);
  refuseByState(shop, customer, codes);
  return customer;
}

/** A phone number belongs to nobody until it has been confirmed with a code. */
export const findPhoneOwner = ({ data }: Shop, phone: string) =>
  data.users.find((user) => user.phone === phone && user.phoneCodeConfirmed);

export const findEmailOwner = ({ data }: Shop, email: string) =>
  data.users.find((user) => user.email?.toLowerCase() === email.toLowerCase());

export function addUser({ data }: Shop, fields: Partial<KeptUser>) {
  const user = createUser({ ...fields, id: Math.max(0, ...data.users.map(({ id }) => id)) + 1 });
  data.users.push(user);
  return user;
}

/**
 * Moves a phone number to the user who has just confirmed it, together with the club card that was issued for it.
 * Returns the card.
 */
export function movePhone(shop: Shop, phone: string, user: KeptUser) {
  const owner = findPhoneOwner(shop, phone);
  if (owner) Object.assign(owner, { phone: null, phoneCodeConfirmed: false, confirmed: false, card: null });
  const card = shop.data.cards.find((kept) => kept.phone === phone) ?? null;
  Object.assign(user, { phone, phoneCodeConfirmed: true, confirmed: true, card: card?.number ?? null });
  return card;
}
