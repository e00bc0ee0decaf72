import { createContext, useState, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { createAccessor } from '../../core/stores/store';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Navigation } from '../../routing/navigation.model';
import { useBrandsContext } from '../brands/brands.provider';
import { useCitiesContext } from '../cities/cities.provider';
import { useCollectionsContext } from '../collections/collections.provider';
import { useFeaturesActivityContext } from '../features-activity/features-activity.provider';
import { useLastViewedProductsContext } from '../last-viewed/last-viewed.provider';
import { useMaterialsContext } from '../materials/materials.provider';
import { useProductContext } from '../products/product.provider';
import { usePromotionsContext } from '../promotions/promotion.provider';
import { useSeasonContext } from '../seasons/season.provider';
import { useSectionsContext } from '../sections/sections.provider';
import { useSizesGridContext } from '../sizes/sizes-grid.provider';
import { useTagsContext } from '../tags/tags.provider';
import { createReferenceStore, type ReferenceContext, type ReferenceOperations } from './reference.store';

export const referenceContext = createContext<StoreApi<ReferenceContext> | null>(null);
referenceContext.displayName = 'referenceContext';
export const useReferenceContext = createAccessor(referenceContext);

/** Tracks which data of the catalogue have loaded or failed to load. The data themselves are in their own stores. */
export function ReferenceProvider({ children }: PropsWithChildren) {
  const bug = useToaster((toaster) => toaster.bug);
  const fatal = useToaster((toaster) => toaster.fatal);
  const operations: ReferenceOperations = {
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
  const [store] = useState(() => createReferenceStore(operations, { bug, fatal, hasMovedOn: Navigation.hasMovedOn }));
  return <referenceContext.Provider value={store}>{children}</referenceContext.Provider>;
}
