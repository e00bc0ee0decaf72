import { unknownToError } from '../../../core/errors/errors';
import { trackLatestCall } from '../../../core/stores/track-latest-call';
import { API_URL_SEARCH_SERVICE_PROPOSES } from '../product.constants';
import type { ProductStore } from '../product.provider';
import { productSectionsProposesSchema } from '../product.schema';

export default async function getProposesSectionsProducts(
  this: ProductStore,
  value: string,
  size?: number | string,
  ids?: number[],
) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProposesSectionsProducts);
  try {
    const { data } = await api(
      [API_URL_SEARCH_SERVICE_PROPOSES, {}, { value, size, ids }],
      {},
      productSectionsProposesSchema,
    );
    return publishIfLatest({ proposesSectionsProductsList: data });
  } catch (error) {
    publishIfLatest({ proposesSectionsProductsList: [] });
    return handleErrorWithMessages(
      unknownToError(error).setScope('ProductProvider [getProposesSectionsProducts.method]'),
      (i18n) => ({
        4001: i18n._('jip9yV'), // Введіть пошуковий запит
        4041: i18n._('xLlhnS'), // Товару із зазначеним ідентифікатором немає в кеші
        4042: i18n._('Bg1/dA'), // Товару із зазначеним ідентифікатором не знайдено
        defaultMessage: i18n._('i4MVlh'), // Не вдалося отримати рекомендовані товари, зверніться у підтримку
      }),
    );
  }
}
