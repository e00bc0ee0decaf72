import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { saleSetsSchema } from '../home.schema';
import type { SaleSetsStore, SaleSetsPage } from './sale-sets.provider';

export default async function getSaleSets(this: SaleSetsStore, showOn: SaleSetsPage) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSaleSets);
  try {
    const { data } = await api(['/catalogFilters/', {}, { location: 'mobile', showOn }], {}, saleSetsSchema);
    return publishIfLatest({ saleSets: { [showOn]: normalizeData(data) } });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('SaleSetsProvider [getSaleSets.method]'), (i18n) => ({
      4001: i18n._('XjuMsO'), // Некоректний ідентифікатор типу платформи користувача, спробуйте перезавантажити сторінку
      4002: i18n._('YjuYqJ'), // Некоректний параметр сторінки для відображення топів, спробуйте перезавантажити сторінку
      defaultMessage: i18n._('yakrbq'), // Не вдалося отримати топи товарів
    }));
  }
}
