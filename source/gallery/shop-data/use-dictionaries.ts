import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { useCitiesContext } from '../../catalog-data/cities/cities.provider';
import { useCollectionsContext } from '../../catalog-data/collections/collections.provider';
import { useFeaturesActivityContext } from '../../catalog-data/features-activity/features-activity.provider';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { useMaterialsContext } from '../../catalog-data/materials/materials.provider';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { usePromotionsContext } from '../../catalog-data/promotions/promotion.provider';
import { useSeasonContext } from '../../catalog-data/seasons/season.provider';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useShopsContext } from '../../catalog-data/shops/shops.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { useTagsContext } from '../../catalog-data/tags/tags.provider';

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
