import type { I18n } from '@lingui/core';
import { toList } from '../../catalog-data/filter/filter-selection.model';
import type { ProductListParams } from '../../catalog/catalog.routes';
import type { SpecialNames } from '../../catalog/list/products-list.model';
import { User } from '../../core/user/user.model';
import { extractSelectedFilters, type FilterParams } from '../../routing/filter-params.model';
import type { RouteParams } from '../../routing/route.types';

type Opener = RouteParams['filtersModal'];

/**
 * Returns the title of a list whose only filter is a gender, the outlet or the new arrivals. Any other list finds its
 * title itself.
 */
export function getListTitle(chosen: FilterParams, names: SpecialNames, i18n: I18n) {
  const [gender, another] = toList(chosen.genders);
  const isGenderAlone = Object.keys(chosen).length <= 2 && !another;
  const purpose = gender && User.getGenderNameExceptAll(gender, i18n);
  if (isGenderAlone && purpose) return purpose;

  const { count, activeFilters } = extractSelectedFilters(chosen);
  if (count !== 1) return undefined;
  if (activeFilters.newArrivals) return names.NewGoods;
  return activeFilters.outlet ? names.OutletName : undefined;
}

/**
 * Returns the route params of the list for the chosen filters. If the old list was the outlet or the new arrivals, so
 * is the new one, unless the customer has cleared all filters. A list of search results always keeps its search text.
 * The filter screen loads its product count with the same filter, so the number on its button is that of the new list.
 */
export function getNextList(chosen: FilterParams, opener: Opener, isCleared: boolean): ProductListParams {
  const { newArrivals, outlet, activeSpecialCategory } = isCleared ? ({} as Partial<Opener>) : opener;
  const flags = { ...(newArrivals && { newArrivals }), ...(outlet && { outlet }) };
  return {
    filterParams: { ...chosen, ...flags, ...(opener.searchQuery !== undefined && { sq: opener.searchQuery }) },
    ...(activeSpecialCategory && { activeSpecialCategory }),
    ...flags,
    animationDisabled: true,
  };
}
