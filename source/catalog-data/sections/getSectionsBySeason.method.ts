import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { sectionsByBrandSchema } from './section.schema';
import type { SectionsStore } from './sections.provider';

export default async function getSectionsBySeason(this: SectionsStore, seasonUnique: string, gender: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSectionsBySeason);
  try {
    if (!seasonUnique) throw new Error('no seasonUnique passed to sectionsProvider');
    if (!gender) throw new Error('no gender passed to sectionsProvider');
    const { data } = await api(
      ['/sections-service/products/amount/', {}, { seasons: [seasonUnique], genders: [gender] }],
      {},
      sectionsByBrandSchema,
    );
    return publishIfLatest({ sectionsBySeason: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SectionsProvider [getSectionsBySeason.method]'),
      (i18n) => ({
        defaultMessage: i18n._('bdkADJ'), // Не вдалося завантажити список секцій для обраного сезону
      }),
    );
  }
}
