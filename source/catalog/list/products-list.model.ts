import type { I18n } from '@lingui/core';
import { FILTERS_TYPE, SPECIAL_CATEGORY, type SpecialCategory } from '../../catalog-data/filter/filter-query.model';
import { toList } from '../../catalog-data/filter/filter-selection.model';
import {
  getLastViewedInSelectedGender,
  getLastViewedInSelectedSectionList,
} from '../../catalog-data/last-viewed/last-viewed.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { findSection, getSectionTitle } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import { isSwitchedOn } from '../../core/settings/settings.provider';
import type { Settings } from '../../core/settings/settings.schema';
import { GENDERS_ALL, listKinds, SECTIONS_ALL, type FilterParams } from '../../routing/filter-params.model';
import type { ProductListParams } from '../catalog.routes';

type Sections = Record<string, Section>;
type Flags = Pick<ProductListParams, 'outlet' | 'newArrivals'>;

/** For each special list, the flag that marks it and the setting with its name. */
const SPECIAL_LISTS = {
  [SPECIAL_CATEGORY.new]: { flag: FILTERS_TYPE.newArrivals, name: 'NewGoods' },
  [SPECIAL_CATEGORY.outlet]: { flag: FILTERS_TYPE.outlet, name: 'OutletName' },
} as const;
export type SpecialList = keyof typeof SPECIAL_LISTS;
export type SpecialNames = Partial<Pick<Settings, 'NewGoods' | 'OutletName'>>;

export const getSpecialName = (list: SpecialList, names: SpecialNames) => names[SPECIAL_LISTS[list].name] ?? '';
export const getSpecialFlag = (list: SpecialList): Flags => ({ [SPECIAL_LISTS[list].flag]: true });

/** Filters with a list of values. Sections and genders are checked separately: they also have a value for "all". */
const LIST_FILTERS = ['types' as const, ...listKinds.filter((kind) => kind !== 'sections' && kind !== 'genders')];

const narrows = (value: FilterParams['sections' | 'genders'], all: string) =>
  toList(value).length > 0 && !toList<string>(value).includes(all);

export const isParamsHasSelectedFilters = (filter?: FilterParams | null) =>
  !!filter &&
  ((filter.price_from ?? filter.price_to ?? null) !== null ||
    LIST_FILTERS.some((kind) => !!filter[kind]?.length) ||
    narrows(filter.sections, SECTIONS_ALL) ||
    narrows(filter.genders, GENDERS_ALL));

export type ListHeading = { title: string; category: SpecialCategory };
type Shop = { settings: SpecialNames; sections: Sections; i18n: I18n };

/** Returns a list's title, and whether the list is the outlet, the new arrivals or an ordinary one. */
export function getListHeading(params: ProductListParams, shop: Shop): ListHeading {
  const { activeSpecialCategory: chosen, outlet, newArrivals } = params;
  const title = getPlainTitle(params, shop);
  if (chosen === SPECIAL_CATEGORY.new || chosen === SPECIAL_CATEGORY.outlet) return { title, category: chosen };
  if (!outlet && !newArrivals) return { title, category: SPECIAL_CATEGORY.default };

  const category = outlet ? SPECIAL_CATEGORY.outlet : SPECIAL_CATEGORY.new;
  return { title: getSpecialName(category, shop.settings) || title, category };
}

function getPlainTitle({ headerTitle, outlet, filterParams }: ProductListParams, { settings, sections, i18n }: Shop) {
  if (headerTitle) return headerTitle;
  const someGoods = i18n._('C+RkG0'); // Список товарів

  const chosen = filterParams.sections;
  if (Array.isArray(chosen) && chosen.length === 1) {
    const section = findSection(sections, chosen[0]);
    return section ? getSectionTitle(section) : someGoods;
  }
  if (outlet && settings.OutletName) return settings.OutletName;
  return isParamsHasSelectedFilters(filterParams) ? someGoods : i18n._('vj2qy5'); // Каталог
}

/**
 * Whether a list is the outlet, the new arrivals or both. Each counts only if the server has switched it on and sent
 * its name. For analytics (`conditions`), a list that is both outlet and new arrivals counts as an ordinary list.
 */
export function getSpecialList(flags: Flags, settings: Partial<Settings>) {
  const isShown = (list: SpecialList) => {
    const { flag } = SPECIAL_LISTS[list];
    return Boolean(flags[flag] && isSwitchedOn(settings, flag) && getSpecialName(list, settings));
  };
  const isOutlet = isShown(SPECIAL_CATEGORY.outlet);
  const isNewArrivals = isShown(SPECIAL_CATEGORY.new);
  const conditions = {
    outletDisplayCondition: isOutlet && !isNewArrivals,
    noveltyDisplayCondition: isNewArrivals && !isOutlet,
  };
  return { isOutlet, isNewArrivals, conditions };
}

/** Returns the recently viewed products that match a list's sections and gender, by id. */
export function getFittingLastViewed<Product extends Pick<ProductCard, 'sectionId' | 'sex'>>(
  filter: FilterParams,
  products: Record<string, Product> | null,
  ids: number[] | null,
  sections: Sections,
) {
  const chosen = narrows(filter.sections, SECTIONS_ALL) ? toList<string>(filter.sections) : null;
  const sectionIds = Object.values(sections)
    .filter(({ unique }) => chosen?.includes(unique) ?? true)
    .map(({ id }) => id);
  // An empty list of ids would mean every section.
  if (sectionIds.length === 0) return {};
  const candidates = getLastViewedInSelectedSectionList(products, ids, sections, sectionIds);
  return getLastViewedInSelectedGender(filter.genders, products, candidates);
}
