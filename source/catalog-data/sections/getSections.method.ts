import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import { sortSectionsByPosition } from './section.model';
import { sectionsShema } from './section.schema';
import type { SectionsStore } from './sections.provider';

export default async function getSections(this: SectionsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSections, true);
  try {
    const { data } = await api('/sections-service/', {}, sectionsShema);
    const [sections] = normalizeData(data);
    return publishIfLatest({ sections, sectionsList: sortSectionsByPosition(data).map(({ id }) => id) });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('SectionsProvider [getSections.method]'), (i18n) => ({
      defaultMessage: i18n._('+43upV'), // Не вдалося завантажити список всіх розділів
    }));
  }
}
