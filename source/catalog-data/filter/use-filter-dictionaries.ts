import { useShallow } from 'zustand/shallow';
import type { RecordKind } from '../../routing/filter-params.model';
import { useBrandsContext } from '../brands/brands.provider';
import { useCollectionsContext } from '../collections/collections.provider';
import { useMaterialsContext } from '../materials/materials.provider';
import { useProductContext } from '../products/product.provider';
import { usePromotionsContext } from '../promotions/promotion.provider';
import { useSeasonContext } from '../seasons/season.provider';
import { useSectionsContext } from '../sections/sections.provider';
import { useSizesGridContext } from '../sizes/sizes-grid.provider';
import { useTagsContext } from '../tags/tags.provider';

/** All values that a filter can have. Returns the same object until one of the stores has loaded new data. */
export function useFilterDictionaries() {
  const parts = {
    ...useSectionsContext(useShallow(({ sections, sectionsList }) => ({ sections, sectionsList }))),
    ...useBrandsContext(useShallow(({ brands, brandsList }) => ({ brands, brandsList }))),
    ...useSeasonContext(useShallow(({ seasons, seasonsList }) => ({ seasons, seasonsList }))),
    ...useCollectionsContext(useShallow(({ collections, collectionsList }) => ({ collections, collectionsList }))),
    ...usePromotionsContext(useShallow(({ promotions, promotionsList }) => ({ promotions, promotionsList }))),
    ...useMaterialsContext(useShallow(({ materials, materialsList }) => ({ materials, materialsList }))),
    ...useTagsContext(useShallow(({ tags, tagsList }) => ({ tags, tagsList }))),
    productsColors: useProductContext((products) => products.productsColors),
    productsColorsList: useProductContext((products) => products.productsColorsList),
    manualSizes: useSizesGridContext((grids) => grids.manualSizes),
  } satisfies Record<RecordKind | `${RecordKind}List`, unknown> & Record<string, unknown>;
  return useShallow((all: typeof parts) => all)(parts);
}
