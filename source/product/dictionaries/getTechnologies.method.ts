import { normalizeData } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { technologiesSchema } from './dictionaries.schema';
import type { TechnologyStore } from './technology.provider';

export default async function getTechnologies(this: TechnologyStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getTechnologies);
  try {
    const { data } = await api('/technologies-service/', {}, technologiesSchema);
    const [technologies, technologiesList] = normalizeData(data);
    return publishIfLatest({ technologies, technologiesList });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('getTechnologies [technology.provider]'), (i18n) => ({
      defaultMessage: i18n._('CHoobI'), // Не вдалося завантажити список технологій, зверніться до підтримки
    }));
  }
}
