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

/** The flag that makes each special list, and the setting that names it. */
const SPECIAL_LISTS = {
  [SPECIAL_CATEGORY.new]: { flag: FILTERS_TYPE.newArrivals, name: 'NewGoods' },
  [SPECIAL_CATEGORY.outlet]: { flag: FILTERS_TYPE.outlet, name: 'OutletName' },
} as const;
export type SpecialList = keyof typeof SPECIAL_LISTS;
export type SpecialNames = Partial<Pick<Settings, 'NewGoods' | 'OutletName'>>;

export const getSpecialName = (list: SpecialList, names: SpecialNames) => names[SPECIAL_LISTS[list].name] ?? '';
export const getSpecialFlag = (list: SpecialList): Flags => ({ [SPECIAL_LISTS[list].flag]: true });

/** Beside the sections and genders, which also have a word for all. */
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

/** What a list is called, and whether it is one of the special ones. */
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

/** The flags that the server's switches let count. For analytics a list with both is a plain one. */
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

/** Those of the recently viewed goods that fit a list, by id. */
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
  // No ids would read as every section.
  if (sectionIds.length === 0) return {};
  const candidates = getLastViewedInSelectedSectionList(products, ids, sections, sectionIds);
  return getLastViewedInSelectedGender(filter.genders, products, candidates);
}
