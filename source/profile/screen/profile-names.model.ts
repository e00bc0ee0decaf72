import type { User } from '../../core/user/user.schema';

type Names = Pick<User, 'name' | 'surname' | 'middleName'> | null;

/** For the top of the screen; nothing for a customer whose name is not known. */
export const getProfileTitle = (user: Names) => (user?.name ? [user.surname, user.name].filter(Boolean).join(' ') : '');

/** For the line that leads to his settings; null where he has given no name at all. */
export function getNameLine(user: Names) {
  if (!user?.surname && !user?.name && !user?.middleName) return null;
  return [user.surname, user.name].filter(Boolean).join(' ');
}
