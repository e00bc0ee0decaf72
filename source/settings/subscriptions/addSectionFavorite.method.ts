import { unknownToError } from '../../core/errors/errors';
import type { SectionsFavoriteStore } from './sections-favorite.provider';
import { isSameSubscription } from './subscription.model';
import { postSectionFavoriteSchema } from './subscription.schema';

export default async function addSectionFavorite(
  this: SectionsFavoriteStore,
  sectionId: number,
  gender: string,
  email: string,
) {
  const { data: body } = postSectionFavoriteSchema.safeParse({ favoriteType: 'sections', email, sectionId, gender });
  if (!body) return false;
  const { api, getTechStore, handleErrorWithMessages } = this.context;
  const customerId = getTechStore('session')?.id;
  try {
    await api('/visitor/favorite/', { method: 'POST', body });
  } catch (error) {
    const failure = unknownToError(error).setScope('addSectionFavorite [sections-favorite.provider]');
    return handleErrorWithMessages(failure, (i18n) => ({
      4031: i18n._('R6V6NI'), // Спочатку введіть e-mail.
      4032: i18n._('2A5608'), // Користувач з таким e-mail вже існує. Авторизуйтесь або використайте інший e-mail.
      4033: i18n._('uCbGYf'), // Не вдалося отримати e-mail, спробуйте ще раз.
      4034: i18n._('YUtX7z'), // Користувач (User) може використовувати лише власну електронну пошту.
      4041: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
      defaultMessage: i18n._('uwWbDF'), // Не вдалося створити підписку на категорію. Спробуйте перезавантажити сторінку
    }));
  }

  const added = { sex: body.gender, sectionId };
  const held = this.getState().sectionsFavorite ?? [];
  if (getTechStore('session')?.id === customerId && !held.some((entry) => isSameSubscription(entry, added)))
    this.setState({ sectionsFavorite: [...held, added] });
  return true;
}
