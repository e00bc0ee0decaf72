import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { normalizeData } from '../normalize-data';
import { sortSectionsByPosition } from './section.model';
import { sectionsShema } from './section.schema';
import type { SectionsStore } from './sections.provider';

export default async function getSections(this: SectionsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getSections, true);
  try {
    const { data } = await api('/sections-service/', {}, sectionsShema);
    const [sections] = normalizeData(data);
    return keep({ sections, sectionsList: sortSectionsByPosition(data).map(({ id }) => id) });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('SectionsProvider [getSections.method]'), (i18n) => ({
      defaultMessage: i18n._('+43upV'), // Не вдалося завантажити список всіх розділів
    }));
  }
}
