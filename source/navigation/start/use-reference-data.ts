import { useEffect, useEffectEvent } from 'react';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { useCitiesContext } from '../../catalog-data/cities/cities.provider';
import { useCollectionsContext } from '../../catalog-data/collections/collections.provider';
import { useFeaturesActivityContext } from '../../catalog-data/features-activity/features-activity.provider';
import { useFilterContext } from '../../catalog-data/filter/filter.provider';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { useMaterialsContext } from '../../catalog-data/materials/materials.provider';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { usePromotionsContext } from '../../catalog-data/promotions/promotion.provider';
import { useSeasonContext } from '../../catalog-data/seasons/season.provider';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { useTagsContext } from '../../catalog-data/tags/tags.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { loadReferenceData } from './reference-data.model';

/** Asks once for all that the catalogue is made of. Nothing waits for it: the screens fill as the stores do. */
export function useReferenceData() {
  const bug = useToaster((toaster) => toaster.bug);
  const fatal = useToaster((toaster) => toaster.fatal);
  const markDictionariesLoaded = useFilterContext((store) => store.markDictionariesLoaded);
  const loads = {
    getSettings: useSettingsContext((store) => store.getSettings),
    getCities: useCitiesContext((store) => store.getCities),
    getBrands: useBrandsContext((store) => store.getBrands),
    getSections: useSectionsContext((store) => store.getSections),
    getProductsTypes: useProductContext((store) => store.getProductsTypes),
    getProductsColors: useProductContext((store) => store.getProductsColors),
    getManualSizes: useSizesGridContext((store) => store.getManualSizes),
    getPromotions: usePromotionsContext((store) => store.getPromotions),
    getCollections: useCollectionsContext((store) => store.getCollections),
    getTopProducts: useLastViewedProductsContext((store) => store.getTopProducts),
    getFeaturesData: useFeaturesActivityContext((store) => store.getFeaturesData),
    getSeasons: useSeasonContext((store) => store.getSeasons),
    getMaterials: useMaterialsContext((store) => store.getMaterials),
    getTags: useTagsContext((store) => store.getTags),
  };

  const load = useEffectEvent(() => loadReferenceData(loads, { bug, fatal, markDictionariesLoaded }));
  useEffect(() => void load(), []);
}
