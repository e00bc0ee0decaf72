import { useMemo, useState } from 'react';
import { Analytics } from '../../analytics/analytics-lists.model';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { getCityUrlPart } from '../../catalog-data/cities/city.model';
import { useCollectionsContext } from '../../catalog-data/collections/collections.provider';
import { getFiltersLimitsData } from '../../catalog-data/filter/filter-limits.model';
import type { ProductsByFilter } from '../../catalog-data/filter/filter-pages.model';
import {
  selectedFilters as select,
  toList,
  type FilterSelection,
} from '../../catalog-data/filter/filter-selection.model';
import { useMaterialsContext } from '../../catalog-data/materials/materials.provider';
import { pickRecords } from '../../catalog-data/normalize-data';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { usePromotionsContext } from '../../catalog-data/promotions/promotion.provider';
import { useSeasonContext } from '../../catalog-data/seasons/season.provider';
import { ROOT_SECTION_ID, sectionFirstLevelCategory } from '../../catalog-data/sections/section.model';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { useTagsContext } from '../../catalog-data/tags/tags.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { GENDERS_ALL, type FilterParams } from '../../routing/filter-params.model';
import { useShallow } from 'zustand/shallow';
import { getSpecialList } from './products-list.model';

/** All that a filter can name; the same record until one of the stores loads anew. */
function useDictionaries() {
  const parts = {
    ...useSectionsContext(useShallow(({ sections, sectionsList }) => ({ sections, sectionsList }))),
    ...useBrandsContext(useShallow(({ brands, brandsList }) => ({ brands, brandsList }))),
    ...useSeasonContext(useShallow(({ seasons, seasonsList }) => ({ seasons, seasonsList }))),
    ...useCollectionsContext(useShallow(({ collections, collectionsList }) => ({ collections, collectionsList }))),
    ...usePromotionsContext(useShallow(({ promotions, promotionsList }) => ({ promotions, promotionsList }))),
    ...useMaterialsContext(useShallow(({ materials, materialsList }) => ({ materials, materialsList }))),
    ...useTagsContext(useShallow(({ tags, tagsList }) => ({ tags, tagsList }))),
    productsColorsList: useProductContext((products) => products.productsColorsList),
    manualSizes: useSizesGridContext((grids) => grids.manualSizes),
  };
  return useShallow((all: typeof parts) => all)(parts);
}

/** A route's filter in the terms of the dictionaries, and what the reply lets one choose besides. */
export function useFiltersData(reply: ProductsByFilter | null | undefined, filterParams: FilterParams) {
  const dictionaries = useDictionaries();
  const settings = useSettingsContext((store) => store.settings);

  const data = useMemo(() => {
    const { sections, sectionsList } = dictionaries;
    const filtersLimits = getFiltersLimitsData(reply, dictionaries);
    const natureSeasons = filtersLimits.productsNatureSeasons;
    const natureSeasonsList = Object.keys(natureSeasons);

    const selectedFiltersData = select(filterParams, { ...dictionaries, natureSeasonsList });
    const foundSeasons = selectedFiltersData.natureSeasons ?? [];
    const selectedFilters: FilterSelection = {
      ...selectedFiltersData,
      natureSeasons: foundSeasons,
      is404: selectedFiltersData.is404 && foundSeasons.length !== toList(filterParams.natureSeasons).length,
    };

    const selectedSections = selectedFilters.sections ? pickRecords(sections, selectedFilters.sections) : null;
    const selectedSection = selectedSections?.[0];
    const hasParent = !!selectedSection && selectedSection.parentId > ROOT_SECTION_ID;
    const { isOutlet, isNewArrivals, conditions } = getSpecialList(selectedFilters, settings);

    return {
      filtersLimits,
      natureSeasons,
      natureSeasonsList,
      selectedFiltersData,
      selectedFilters,
      isSelectSections: !!selectedSection,
      cityUrlPart: getCityUrlPart(filterParams.city),
      selectedSection,
      selectedSections,
      parentSection: (hasParent ? sections[selectedSection.parentId] : selectedSection) ?? null,
      sectionFirstLevelCategory: sectionFirstLevelCategory(sections, sectionsList, filterParams),
      isOutlet,
      isNewArrivals,
      outletName: settings.OutletName,
      newArrivalsName: settings.NewGoods,
      gender: selectedFilters.genders[0] ?? GENDERS_ALL,
      analyticListName: Analytics.makeCatalogItemListName(conditions),
    };
  }, [reply, filterParams, dictionaries, settings]);

  // The caller's working copy: later filters of the route do not reach it.
  const [nextFilters, setNextFilters] = useState(data.selectedFilters);
  return { ...data, nextFilters, setNextFilters };
}
