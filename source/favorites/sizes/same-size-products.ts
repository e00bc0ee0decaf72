import { filterShema } from '../../catalog-data/filter/filter.schema';
import { API_URL_FILTER_SERVICE } from '../../catalog-data/products/product.constants';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { answerInTime } from '../../core/requests/answer-in-time';
import type { Api } from '../../core/requests/api';
import type { FilterParams } from '../../routing/filter-params.model';

/** Milliseconds after which the customer goes on without an answer. */
const PATIENCE = 10_000;

const countSchema = filterShema.pick({ productsCount: true });

/** Whether the shop has goods of this kind in these sizes. Never fails: without an answer it has none. */
export async function getSameSizeProductsAvailable(
  api: Api,
  { selectedSizes, ...kind }: Pick<FilterParams, 'sections' | 'genders'> & { selectedSizes: string[] },
) {
  if (selectedSizes.length === 0) return false;
  try {
    const query = { ...kind, sizes: selectedSizes, limit: 0, offset: 0 };
    const { data } = await answerInTime(api([API_URL_FILTER_SERVICE, {}, query], {}, countSchema), PATIENCE);
    return data.productsCount > 0;
  } catch (error) {
    const scope = 'SubscribeSuccessModal -> getSameSizeProductsAvailable';
    logger.warn(unknownToError(error).setScope(scope, { selectedSizes }));
    return false;
  }
}
