import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { normalizeData } from '../../normalize-data';
import type { ProductStore } from '../product.provider';
import { productCapsuleSchema } from '../product.schema';

export default async function getProductCapsules(
  this: ProductStore,
  uniques?: string[] | null,
  controllers: AbortController[] = [],
) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductCapsules);
  try {
    if (!uniques?.length) return publishIfLatest({ productCapsules: null, productCapsulesList: null });
    const answers = await Promise.all(
      uniques.map((uniq, i) =>
        api(['/products-capsules/:uniq/', { uniq }], { signal: controllers[i]?.signal }, productCapsuleSchema),
      ),
    );
    const [productCapsules, productCapsulesList] = normalizeData(answers.map(({ data }) => data));
    return publishIfLatest({ productCapsules, productCapsulesList });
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
