import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { brandResponseSchema } from './brand-page.schema';
import type { BrandsStore } from './brands.provider';

export default async function getBrand(this: BrandsStore, brandUnique: string) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getBrand);
  try {
    const { data } = await api(['/brands-service/:brandUnique/', { brandUnique }], {}, brandResponseSchema);
    const { brand, technologies, products } = data;
    return keep({ brand, brandTechnologies: technologies, brandProducts: products });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('BrandsProvider [getBrand.method]'), (i18n) => ({
      4001: i18n._('boK9Gi'), // Некоректний ідентифікатор бренду, спробуйте вибрати інший бренд
      4041: i18n._('weeVvR'), // Бренд не існує
      defaultMessage: i18n._('MByTWF'), // Не вдалося завантажити вибраний бренд, зверніться до підтримки
    }));
  }
}
