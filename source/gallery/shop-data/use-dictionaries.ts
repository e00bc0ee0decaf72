import { useBrandsContext } from '../../catalog-data/brands.provider';
import { useCitiesContext } from '../../catalog-data/cities.provider';
import { useCollectionsContext } from '../../catalog-data/collections.provider';
import { useFeaturesActivityContext } from '../../catalog-data/features-activity.provider';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed.provider';
import { useMaterialsContext } from '../../catalog-data/materials.provider';
import { useProductContext } from '../../catalog-data/product.provider';
import { usePromotionsContext } from '../../catalog-data/promotion.provider';
import { useSeasonContext } from '../../catalog-data/season.provider';
import { useSectionsContext } from '../../catalog-data/sections.provider';
import { useShopsContext } from '../../catalog-data/shops.provider';
import { useSizesGridContext } from '../../catalog-data/sizes-grid.provider';
import { useTagsContext } from '../../catalog-data/tags.provider';

/** All the stores in one record. A screen would choose what it shows; this redraws with each of them. */
export const useDictionaries = () => ({
  ...useBrandsContext(),
  ...useCitiesContext(),
  ...useCollectionsContext(),
  ...useFeaturesActivityContext(),
  ...useLastViewedProductsContext(),
  ...useMaterialsContext(),
  ...useProductContext(),
  ...usePromotionsContext(),
  ...useSeasonContext(),
  ...useSectionsContext(),
  ...useShopsContext(),
  ...useSizesGridContext(),
  ...useTagsContext(),
});
