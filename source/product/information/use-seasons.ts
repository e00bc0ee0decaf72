import { useMemo } from 'react';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useSeasonContext } from '../../catalog-data/seasons/season.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { joinSeasons, selectSeasonIdByProduct, selectSeasonName } from './seasons.model';

type Seasonal = Pick<ProductCard, 'seasonId'>;

/** Returns functions that name a product's seasons. The functions are replaced whenever a name may have changed. */
export function useSeasons() {
  const { language } = useLocalesContext();
  const seasons = useSeasonContext((store) => store.seasons);

  return useMemo(() => {
    const takeSeasonBySeasonId = (seasonId: number) => seasons[seasonId];
    const selectSeasonNameByProduct = (product: Seasonal) =>
      selectSeasonName(takeSeasonBySeasonId(selectSeasonIdByProduct(product)));
    const composeSeasonValue = (product: Seasonal & Pick<ProductCard, 'natureSeasons'>) =>
      joinSeasons(product.natureSeasons, selectSeasonNameByProduct(product), language);
    return { takeSeasonBySeasonId, selectSeasonNameByProduct, composeSeasonValue };
  }, [seasons, language]);
}
