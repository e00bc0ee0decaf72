import { useMemo, useState } from 'react';
import { useFilterContext } from '../catalog-data/filter/filter.provider';
import { normalizeData } from '../catalog-data/normalize-data';
import { useLoad } from '../core/stores/use-load';

const STEP = 10;

/** The shop's goods, ten more at a time, up to `most`. */
export function useAllGoods(most = Infinity) {
  const getFilterLimits = useFilterContext((store) => store.getFilterLimits);
  const [wanted, setWanted] = useState(STEP);
  const limit = Math.min(wanted, most);
  const { value, error, isLoading, reload } = useLoad(() => getFilterLimits('', 1, 1, limit), [getFilterLimits, limit]);

  const reply = value?.productsByFilter;
  const [products, productList] = useMemo(() => normalizeData(reply?.pages[1]?.slice(0, most) ?? []), [reply, most]);
  const productsCount = reply && Math.min(reply.productsCount, most);
  const isMore = productList.length < (productsCount ?? 0);
  const loadMore = () => {
    if (isMore && !isLoading) setWanted(productList.length + STEP);
  };
  return { products, productList, productsCount, isMore, error, loadMore, reload };
}
