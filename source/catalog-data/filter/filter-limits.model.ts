import type { ListKind, RecordKind } from '../../routing/filter-params.model';
import type { ManualSize } from '../sizes/sizes-grid.schema';
import type { Tag } from '../tags/tag.schema';
import type { ProductPages, ProductsByFilter } from './filter-pages.model';
import type { FilterDictionaries } from './filter-selection.model';
import type { FilterReply } from './filter.schema';

type Counts = Record<string, number>;
type FilterCounts = Omit<FilterReply, 'products' | 'otherColorsProducts'>;

/**
 * The number of matching products for each filter value. Lists such as `brandsList` contain the values for which the
 * server has returned a number.
 */
export type FilterLimits = Omit<FilterCounts, 'productsGenders'> & {
  productsGenders: Partial<FilterReply['productsGenders']>;
  pages?: ProductPages;
  url?: ProductsByFilter['url'] | '';
  otherColorsProducts: never[];
} & {
  [Kind in Exclude<ListKind, 'sections' | 'genders'> as `${Kind}List`]: Kind extends RecordKind ? number[] : string[];
};

/** Used while there is no answer from the server. */
export const defaultFiltersLimits: FilterLimits & Record<'productsTypes' | 'otherProducts', Counts> = {
  productsTypes: {},
  productsBrands: {},
  productsSeasons: {},
  productsNatureSeasons: {},
  productsPromotions: {},
  productsMaterials: {},
  productsTags: {},
  productsCollections: {},
  productsColors: {},
  productsSizes: {},
  productsSections: {},
  productsGenders: {},
  otherProducts: {},
  pages: {},
  sizesList: [],
  seasonsList: [],
  collectionsList: [],
  brandsList: [],
  materialsList: [],
  tagsList: [],
  colorsList: [],
  promotionsList: [],
  sizesManual: [],
  otherColorsProducts: [],
  price: { min: 0, max: 0 },
  // A placeholder. It is not 0, because 0 would mean that no products were found.
  productsCount: 2,
  productsOutletCount: 0,
  limit: 0,
  offset: 0,
  productsCountLimits: 0,
  url: '',
};

const keepCounted = <Key extends string | number>(keys: readonly Key[] | null | undefined, counts: Counts) =>
  (keys ?? []).filter((key) => Object.hasOwn(counts, key));

export function getFiltersLimitsData(
  reply: FilterCounts | null | undefined,
  lists: FilterDictionaries & { manualSizes?: ManualSize[] | null },
): FilterLimits {
  if (!reply) return { ...defaultFiltersLimits };
  const sizes = new Set(lists.manualSizes?.map(({ worldSize }) => worldSize));
  return {
    ...reply,
    otherColorsProducts: [],
    seasonsList: keepCounted(lists.seasonsList, reply.productsSeasons),
    promotionsList: keepCounted(lists.promotionsList, reply.productsPromotions),
    collectionsList: keepCounted(lists.collectionsList, reply.productsCollections),
    brandsList: keepCounted(lists.brandsList, reply.productsBrands),
    materialsList: keepCounted(lists.materialsList, reply.productsMaterials),
    tagsList: keepCounted(lists.tagsList, reply.productsTags),
    colorsList: keepCounted(lists.productsColorsList, reply.productsColors),
    sizesList: keepCounted([...sizes], reply.productsSizes),
  };
}

/**
 * Returns the tags that can't be chosen. If a section is chosen, these are the tags that belong only to other sections.
 * Otherwise, they are all tags that the server hasn't marked as `key`.
 */
export function createDisabledTagsList(
  sectionId: number | null | undefined,
  tagsList: string[] | null | undefined,
  tags: Record<string, Tag> | null | undefined,
) {
  return (tagsList ?? [])
    .flatMap((key) => tags?.[key] ?? [])
    .filter(({ key, sectionsIds }) => (sectionId ? sectionsIds.length > 0 && !sectionsIds.includes(sectionId) : !key))
    .map(({ unique }) => ({ name: 'tags' as const, value: unique, checked: false }));
}

/** Returns a copy of the colours, sorted by their number of products, largest first. */
export const getFilteredColors = (
  reply: Pick<FilterReply, 'productsColors'> | null | undefined,
  colors: string[] | null | undefined,
) =>
  [...(colors ?? [])].sort(
    (first, second) => (reply?.productsColors[second] ?? 0) - (reply?.productsColors[first] ?? 0),
  );
