import { useEffect, useEffectEvent, useState } from 'react';
import { useLastViewedProductsContext, type TopProducts } from '../../catalog-data/last-viewed/last-viewed.provider';
import { isAborted, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { FilterParams } from '../../routing/filter-params.model';

/**
 * The best sellers of a selection. The list does well without them, so a failure is only logged.
 * `isTooLate` is asked when they arrive.
 */
export function useTopProducts(filterParams: FilterParams | undefined, isTooLate: () => boolean) {
  const getTopProducts = useLastViewedProductsContext((store) => store.getTopProducts);
  const [top, setTop] = useState<TopProducts>();
  const receive = useEffectEvent((answer: TopProducts) => {
    if (!isTooLate()) setTop(answer);
  });

  useEffect(() => {
    if (!filterParams) return;
    const { sections, genders } = filterParams;
    const gender = (Array.isArray(genders) && genders[0]) || genders;
    const request = new AbortController();
    getTopProducts(sections, gender, request.signal).then(
      (answer) => !request.signal.aborted && receive(answer),
      (error: unknown) => {
        if (isAborted(error)) return;
        const scope = 'getTopProductsFromFilters [products-list.block]';
        logger.error(unknownToError(error).setScope(scope, { sections, genders: gender }));
      },
    );
    return () => request.abort();
  }, [getTopProducts, filterParams]);

  return top;
}
