import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { brandResponseSchema } from './brand-page.schema';
import type { BrandsStore } from './brands.provider';

export default async function getBrand(this: BrandsStore, brandUnique: string) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getBrand);
  try {
    const { data } = await api(['/brands-service/:brandUnique/', { brandUnique }], {}, brandResponseSchema);
    const { brand, technologies, products } = data;
    return publishIfLatest({ brand, brandTechnologies: technologies, brandProducts: products });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('BrandsProvider [getBrand.method]'), (i18n) => ({
      4001: i18n._('boK9Gi'), // Некоректний ідентифікатор бренду, спробуйте вибрати інший бренд
      4041: i18n._('weeVvR'), // Бренд не існує
      defaultMessage: i18n._('MByTWF'), // Не вдалося завантажити вибраний бренд, зверніться до підтримки
    }));
  }
}
