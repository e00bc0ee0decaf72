import { unknownToError, ValidationError } from '../../core/errors/errors';
import { defaultLanguage } from '../../core/languages/locales.constants';
import { apiRequest } from '../../core/requests/request';
import type { Session } from '../../core/session/session.schema';
import type { UserStore } from '../user.provider';

/** Ends this session on the server. The caller passes the session, because the phone has already deleted it. */
export default async function logout(this: UserStore, session: Session | null) {
  if (!session?.token) return;
  try {
    await apiRequest('/auth/', defaultLanguage, { method: 'DELETE' }, { Authorization: `Token ${session.token}` });
  } catch (error) {
    // Whatever the error is, the customer reads the same message.
    this.context.handleErrorWithMessages(
      new ValidationError(unknownToError(error)).setScope('UserProvider [logout.method]'),
      (i18n) => ({ defaultMessage: i18n._('GvuCFj') }), // Сталася помилка при виході з облікового запису, спробуйте перезавантажити сторінку
    );
  }
}
