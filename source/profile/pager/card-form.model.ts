import type { User } from '../../core/user/user.schema';

type Account = Pick<User, 'phone' | 'phoneCodeConfirmed' | 'card'> | null;

/** The form for what the customer lacks first on the way to his barcode; null when he has it all. */
export function findCardForm(user: Account) {
  if (!user) return undefined;
  if (!user.phone || !user.phoneCodeConfirmed) return 'addPhoneScreen';
  return user.card ? null : 'addEditDiscountScreen';
}
