import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import type { SeasonStore } from './season.provider';
import { seasonResponseSchema } from './season.schema';

export default async function getSeason(this: SeasonStore, seasonUnique: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSeason);
  try {
    if (!seasonUnique) throw new Error('no season identifier passed to season.provider');
    const { data } = await api(['/seasons/:seasonUnique/', { seasonUnique }], {}, seasonResponseSchema);
    return publishIfLatest({ season: data.season });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('SeasonProvider [getSeason.method]'), (i18n) => ({
      400: i18n._('BlafOe'), // Некоректний унікальний ідентифікатор сезону
      404: i18n._('871scf', { seasonUnique }), // Сезон з унікальним ідентифікатором … не існує
      defaultMessage: i18n._('2+DOt6'), // Не вдалося завантажити товари outlet
    }));
  }
}
