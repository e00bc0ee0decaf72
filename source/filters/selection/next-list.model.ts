import type { I18n } from '@lingui/core';
import { toList } from '../../catalog-data/filter/filter-selection.model';
import type { ProductListParams } from '../../catalog/catalog.routes';
import type { SpecialNames } from '../../catalog/list/products-list.model';
import { User } from '../../core/user/user.model';
import { extractSelectedFilters, type FilterParams } from '../../routing/filter-params.model';
import type { RouteParams } from '../../routing/route.types';

type Opener = RouteParams['filtersModal'];

/** For a list of one gender, or of nothing but the outlet or the new arrivals. Any other finds its title itself. */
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
 * The list that a choice leads to. It stays the outlet or the new arrivals unless all has been cleared, and a search
 * in any case. The counts are asked for with this very filter, so the button promises what it opens.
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
