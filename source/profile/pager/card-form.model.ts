import type { User } from '../../core/user/user.schema';

type Account = Pick<User, 'phone' | 'phoneCodeConfirmed' | 'card'> | null;

/**
 * A barcode needs a confirmed phone number and a club card. Returns the form for the first of these that the customer
 * lacks; null if the customer has both, undefined while the customer's record is missing.
 */
export function findCardForm(user: Account) {
  if (!user) return undefined;
  if (!user.phone || !user.phoneCodeConfirmed) return 'addPhoneScreen';
  return user.card ? null : 'addEditDiscountScreen';
}
