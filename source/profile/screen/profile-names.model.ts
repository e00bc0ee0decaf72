import type { User } from '../../core/user/user.schema';

type Names = Pick<User, 'name' | 'surname' | 'middleName'> | null;

/** The title of the screen; empty if the customer's first name is unknown. */
export const getProfileTitle = (user: Names) => (user?.name ? [user.surname, user.name].filter(Boolean).join(' ') : '');

/** The name in the row that opens the customer's data; null if the customer has given no name at all. */
export function getNameLine(user: Names) {
  if (!user?.surname && !user?.name && !user?.middleName) return null;
  return [user.surname, user.name].filter(Boolean).join(' ');
}
