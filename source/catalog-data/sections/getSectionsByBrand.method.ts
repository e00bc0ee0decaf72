import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { normalizeData } from '../normalize-data';
import { sectionsByBrandSchema } from './section.schema';
import type { SectionsStore } from './sections.provider';

export default async function getSectionsByBrand(this: SectionsStore, brandUnique: string, gender?: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSectionsByBrand);
  try {
    const { data } = await api(
      ['/sections-service/products/amount/', {}, { brands: [brandUnique], genders: gender ? [gender] : undefined }],
      {},
      sectionsByBrandSchema,
    );
    const [sectionsByBrand, sectionsByBrandList] = normalizeData(data);
    const key = gender ? `${brandUnique}-${gender}` : brandUnique;
    return publishIfLatest({ sectionsByBrandKey: { [key]: { sectionsByBrand, sectionsByBrandList } } });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SectionsProvider [getSectionsByBrand.method]'),
      (i18n) => ({
        defaultMessage: i18n._('e0Qgw0'), // Не вдалося завантажити список секцій для обраного бренду
      }),
    );
  }
}
