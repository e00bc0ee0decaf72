import { useUserContext } from '../../account-data/user.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { USER_ROLES } from '../../core/session/session.schema';
import { useAppOperations, useSession } from '../../core/stores/app.provider';
import type { LabelStatus } from '../cart.schema';

/**
 * What stands between the customer and the discount of his club card, and the words for it. `isInSum`: the server has
 * taken it off, so there is a card, though the customer's record may not have come.
 */
export function useDcDiscountLabel(isInSum: boolean): { status: LabelStatus; text: string } {
  const { i18n } = useLocalesContext();
  const { checkAccess } = useAppOperations();
  const role = useSession()?.role;
  const hasCard = useUserContext(({ user }) => Boolean(user?.card));

  if (!checkAccess(USER_ROLES, true, role)) return { status: 'authorize', text: i18n._('sOJL1d') }; // Авторизуватись
  if (!hasCard && !isInSum) return { status: 'activate', text: i18n._('sjPsYK') }; // Активуйте картку
  return { status: 'applied', text: i18n._('VcNzrz') }; // Застосовано
}
