import { unknownToError, ValidationError } from '../../core/errors/errors';
import { defaultLanguage } from '../../core/languages/locales.constants';
import { apiRequest } from '../../core/requests/request';
import type { Session } from '../../core/session/session.schema';
import type { UserStore } from '../user.provider';

/** Tells the server that this session is over. The phone has forgotten it by then, so it is handed over. */
export default async function logout(this: UserStore, session: Session | null) {
  if (!session?.token) return;
  try {
    await apiRequest('/auth/', defaultLanguage, { method: 'DELETE' }, { Authorization: `Token ${session.token}` });
  } catch (error) {
    // Whatever the reason, there is only one thing to tell.
    this.context.handleErrorWithMessages(
      new ValidationError(unknownToError(error)).setScope('UserProvider [logout.method]'),
      (i18n) => ({ defaultMessage: i18n._('GvuCFj') }), // Сталася помилка при виході з облікового запису, спробуйте перезавантажити сторінку
    );
  }
}
