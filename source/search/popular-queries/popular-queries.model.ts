import type { I18n } from '@lingui/core';
import type { TopProduct } from '../../catalog-data/last-viewed/last-viewed.schema';
import type { Language } from '../../core/languages/locales.constants';
import { User } from '../../core/user/user.model';
import { GENDERS_ALL, SECTIONS_ALL } from '../../routing/filter-params.model';
import { AUTO_SUGGESTION, MANUAL_SUGGESTION, MAX_NUM_POPULAR_QUERIES } from '../search.constants';
import type { Dictionaries } from '../store/search.model';
import type { PopularQuery } from '../store/search.schema';

type BestSeller = Pick<TopProduct, 'id' | 'unique' | 'sex' | 'sectionId' | 'brandId'>;
export type PopularEntry = PopularQuery | BestSeller;
type Wording = Dictionaries & { i18n: I18n; language: Language };

export const isServerQuery = (entry: PopularEntry) => 'link' in entry;

const makeSameQuery = (one: BestSeller, other: BestSeller) =>
  one.sex === other.sex && one.sectionId === other.sectionId && one.brandId === other.brandId;

/** The list starts with the queries from the server. Queries made from best sellers fill the remaining rows. */
export function mergePopularQueries(queries: PopularQuery[], topProducts: BestSeller[]) {
  const popularQueriesBasedTopProducts = topProducts.filter(
    (product, place) => topProducts.findIndex((other) => makeSameQuery(product, other)) === place,
  );
  const entries: PopularEntry[] = [...queries, ...popularQueriesBasedTopProducts];
  return { popularQueriesBasedTopProducts, popularQueriesList: entries.slice(0, MAX_NUM_POPULAR_QUERIES) };
}

export function createQueryNameAndLink({ sex, sectionId, brandId }: BestSeller, { brands, sections, i18n }: Wording) {
  const section = sections[sectionId];
  const brand = brands[brandId];
  const genderPart = sex === 'unisex' || sex === 'all' ? GENDERS_ALL : sex;
  const brandPart = brand?.unique ? `/brands-${brand.unique}` : '';
  const kind = [User.getFullGenderWhoseNames(i18n)[sex], section?.plural].filter(Boolean).join(' ');
  return {
    link: `/catalog/${section?.unique || SECTIONS_ALL}/${genderPart}${brandPart}/`,
    name: `${kind} ${brand?.name ?? ''}`,
  };
}

export function createDataForLangLink(entry: PopularEntry, wording: Wording) {
  const { link, name } = isServerQuery(entry) ? entry : createQueryNameAndLink(entry, wording);
  const source = isServerQuery(entry) ? MANUAL_SUGGESTION : AUTO_SUGGESTION;
  const joint = link.includes('?') ? '&' : '?';
  return { name, linkSourceSuggestion: `/${wording.language}${link}${joint}click_source=${source}` };
}
