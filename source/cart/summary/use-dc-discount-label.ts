import { useUserContext } from '../../account-data/user.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { USER_ROLES } from '../../core/session/session.schema';
import { useAppOperations, useSession } from '../../core/stores/app.provider';
import type { LabelStatus } from '../cart.schema';

/**
 * Returns what the customer still has to do to get the discount of a club card, and the label for it. `isInSum`: the
 * server has subtracted the discount, so the customer has a card, even if the customer's record has not loaded yet.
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
