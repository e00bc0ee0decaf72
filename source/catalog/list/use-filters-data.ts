import { useMemo, useState } from 'react';
import { Analytics } from '../../analytics/analytics-lists.model';
import { getCityUrlPart } from '../../catalog-data/cities/city.model';
import { getFiltersLimitsData } from '../../catalog-data/filter/filter-limits.model';
import type { ProductsByFilter } from '../../catalog-data/filter/filter-pages.model';
import {
  selectedFilters as select,
  toList,
  type FilterSelection,
} from '../../catalog-data/filter/filter-selection.model';
import { useFilterDictionaries } from '../../catalog-data/filter/use-filter-dictionaries';
import { pickRecords } from '../../catalog-data/normalize-data';
import {
  addDeeperSections,
  ROOT_SECTION_ID,
  sectionFirstLevelCategory,
} from '../../catalog-data/sections/section.model';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { GENDERS_ALL, type FilterParams } from '../../routing/filter-params.model';
import { getSpecialList } from './products-list.model';

/**
 * Converts a route's filter to the ids and keys of the reference data. Also returns the number of products that match
 * each filter value, as counted in the reply. By default, the hook finds only sections of the first two levels. The
 * filter screen sets `hasDeeperSections`, because the product list that it opens next would otherwise lose a selected
 * section of a deeper level.
 */
export function useFiltersData(
  reply: ProductsByFilter | null | undefined,
  filterParams: FilterParams,
  { hasDeeperSections = false } = {},
) {
  const dictionaries = useFilterDictionaries();
  const settings = useSettingsContext((store) => store.settings);

  const data = useMemo(() => {
    const { sections, sectionsList } = dictionaries;
    const filtersLimits = getFiltersLimitsData(reply, dictionaries);
    const natureSeasons = filtersLimits.productsNatureSeasons;
    const natureSeasonsList = Object.keys(natureSeasons);

    const selectedFiltersData = select(filterParams, {
      ...dictionaries,
      ...(hasDeeperSections && { sectionsList: addDeeperSections(sections, sectionsList) }),
      natureSeasonsList,
    });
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
      selectedFilters,
      selectedSection,
      selectedSections,
      gender: selectedFilters.genders[0] ?? GENDERS_ALL,

      // Nobody reads these yet.
      natureSeasons,
      natureSeasonsList,
      selectedFiltersData,
      isSelectSections: !!selectedSection,
      cityUrlPart: getCityUrlPart(filterParams.city),
      parentSection: (hasParent ? sections[selectedSection.parentId] : selectedSection) ?? null,
      sectionFirstLevelCategory: sectionFirstLevelCategory(sections, sectionsList, filterParams),
      isOutlet,
      isNewArrivals,
      outletName: settings.OutletName,
      newArrivalsName: settings.NewGoods,
      analyticListName: Analytics.makeCatalogItemListName(conditions),
    };
  }, [reply, filterParams, hasDeeperSections, dictionaries, settings]);

  // A copy of the selected filters, which the caller can change. Later changes of the route's filter don't affect it.
  const [nextFilters, setNextFilters] = useState(data.selectedFilters);
  return { ...data, nextFilters, setNextFilters };
}
