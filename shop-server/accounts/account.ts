import type { FullUser } from '../../source/core/user/user.schema';
import { Refusal, type Call } from '../call';
import { createUser, type AccountState, type KeptUser } from '../seed/customers.seed';
import type { Shop } from '../shop';

type StateCodes = Partial<Record<AccountState, number>>;

/** The customer's record as the app gets it, with the cart that he has on every device. */
export const readUser = ({ data }: Shop, user: KeptUser): FullUser => ({
  ...user,
  cart: { cartItems: data.carts[user.id] ?? null },
});

/** Refuses an account that is not in order, where the call has a code for what is wrong with it. */
export function refuseByState({ data }: Shop, { id }: KeptUser, codes: StateCodes) {
  const state = data.accountStates[id];
  const code = state && codes[state];
  if (code) throw new Refusal(code);
}

/** The customer who calls. `foreign` refuses him when the path names the account of somebody else. */
export function getAccount({ shop, customer, params }: Call, codes: StateCodes & { foreign?: number }) {
  const { userId = String(customer.id) } = params;
  if (userId !== String(customer.id)) throw new Refusal(codes.foreign ?? 403);
  refuseByState(shop, customer, codes);
  return customer;
}

/** A number that was only typed in belongs to nobody. */
export const findPhoneOwner = ({ data }: Shop, phone: string) =>
  data.users.find((user) => user.phone === phone && user.phoneCodeConfirmed);

export const findEmailOwner = ({ data }: Shop, email: string) =>
  data.users.find((user) => user.email?.toLowerCase() === email.toLowerCase());

export function addUser({ data }: Shop, fields: Partial<KeptUser>) {
  const user = createUser({ ...fields, id: Math.max(0, ...data.users.map(({ id }) => id)) + 1 });
  data.users.push(user);
  return user;
}

/** The number is his who has proven it last. The club card that was given out for it comes along. */
export function movePhone(shop: Shop, phone: string, user: KeptUser) {
  const owner = findPhoneOwner(shop, phone);
  if (owner) Object.assign(owner, { phone: null, phoneCodeConfirmed: false, confirmed: false, card: null });
  const card = shop.data.cards.find((kept) => kept.phone === phone) ?? null;
  Object.assign(user, { phone, phoneCodeConfirmed: true, confirmed: true, card: card?.number ?? null });
  return card;
}
