import { unknownToError } from '../../../core/errors/errors';
import { startLoad } from '../../../core/stores/start-load';
import { normalizeData } from '../../normalize-data';
import type { ProductStore } from '../product.provider';
import { productCapsuleSchema } from '../product.schema';

export default async function getProductCapsules(
  this: ProductStore,
  uniques?: string[] | null,
  controllers: AbortController[] = [],
) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getProductCapsules);
  try {
    if (!uniques?.length) return keep({ productCapsules: null, productCapsulesList: null });
    const answers = await Promise.all(
      uniques.map((uniq, i) =>
        api(['/products-capsules/:uniq/', { uniq }], { signal: controllers[i]?.signal }, productCapsuleSchema),
      ),
    );
    const [productCapsules, productCapsulesList] = normalizeData(answers.map(({ data }) => data));
    return keep({ productCapsules, productCapsulesList });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProductCapsules.method]'),
      (i18n) => ({
        404: i18n._('3/OSvt'), // Капсула продукту не знайдено
        defaultMessage: i18n._('vpSgDG'), // Не вдалося завантажити капсулу продукту
      }),
    );
  }
}
