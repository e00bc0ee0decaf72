import { useMemo, useState } from 'react';
import { useFilterDictionaries } from '../../catalog-data/filter/use-filter-dictionaries';
import { useFiltersData } from '../../catalog/list/use-filters-data';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import type { FilterParams } from '../../routing/filter-params.model';
import type { RouteParams } from '../../routing/route.types';
import { getListTitle, getNextList } from './next-list.model';
import {
  applyFilterChanges,
  DEFAULT_FILTERS,
  getChangedKind,
  transformSelectedFiltersToParams,
  type FilterChange,
} from './selection.model';

const NO_FILTER: FilterParams = {};

/**
 * Holds the filters that the customer has chosen so far, starting with those of the product list below the filter
 * screen. Don't use this hook before the reference data, such as all brands, has loaded.
 */
export function useFilterSelection(opener: RouteParams['filtersModal']) {
  const { i18n } = useLocalesContext();
  const settings = useSettingsContext((store) => store.settings);
  const dictionaries = useFilterDictionaries();
  const { nextFilters: selection, setNextFilters } = useFiltersData(null, opener.filterParams ?? NO_FILTER, {
    hasDeeperSections: true,
  });
  const [lastChanged, setLastChanged] = useState<FilterChange['name']>();
  const [isCleared, setIsCleared] = useState(false);

  function change(changes: FilterChange[]) {
    setNextFilters((latest) => applyFilterChanges(latest, changes));
    setLastChanged((latest) => getChangedKind(changes) ?? latest);
  }

  function clear() {
    setIsCleared(true);
    setNextFilters({ ...DEFAULT_FILTERS });
  }

  const { filterParams } = useMemo(
    () => getNextList(transformSelectedFiltersToParams(selection, dictionaries), opener, isCleared),
    [selection, dictionaries, opener, isCleared],
  );

  /** Returns the route params of the new list, for the selection plus `changes`, such as a price just typed. */
  function getListParams(changes: FilterChange[]) {
    const chosen = transformSelectedFiltersToParams(applyFilterChanges(selection, changes), dictionaries);
    return { headerTitle: getListTitle(chosen, settings, i18n), ...getNextList(chosen, opener, isCleared) };
  }

  return { selection, filterParams, lastChanged, change, clear, getListParams };
}
