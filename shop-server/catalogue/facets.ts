import type { ShopData } from '../seed';
import type { Product } from './product';

/** A kind of filter with values to choose from. */
type Facet = {
  /**
   * Maps each value's name in a query, such as a brand's slug, to the key under which its products are counted, such as
   * the brand's id.
   */
  values: Map<string, string>;
  /** The keys under which a product is found and counted. */
  keysOf: (product: Product) => (string | number)[];
};

const byId = (records: { unique: unknown; id: number }[]) =>
  new Map(records.map(({ unique, id }) => [String(unique), String(id)]));
const byName = (names: string[]) => new Map(names.map((name) => [name, name]));
const known = (id: number | null) => (id === null ? [] : [id]);

export const getPromotionId = (promotion: Product['promotions'][number]) =>
  typeof promotion === 'number' ? promotion : promotion.id;

export const getSizesInStock = ({ sizes }: Product) => Object.keys(sizes).filter((size) => sizes[size]! > 0);

export const createFacets = (data: ShopData) => {
  // A product is found in its own section and in those above it.
  const sectionPaths = new Map(
    data.sections.map(({ id, left, right }) => [
      id,
      data.sections.filter((above) => above.left <= left && above.right >= right).map((above) => above.id),
    ]),
  );
  return {
    genders: {
      values: byName(['male', 'female', 'child']),
      keysOf: ({ sex }) => (sex === 'unisex' ? ['male', 'female', 'unisex'] : [sex]),
    },
    sections: { values: byId(data.sections), keysOf: ({ sectionId }) => sectionPaths.get(sectionId) ?? [] },
    brands: { values: byId(data.brands), keysOf: ({ brandId }) => [brandId] },
    collections: { values: byId(data.collections), keysOf: ({ collectionId }) => known(collectionId) },
    seasons: { values: byId(data.seasons), keysOf: ({ seasonId }) => [seasonId] },
    promotions: { values: byId(data.promotions), keysOf: ({ promotions }) => promotions.map(getPromotionId) },
    materials: { values: byId(data.materials), keysOf: ({ materials }) => materials },
    tags: { values: byName(data.tags.map(({ unique }) => String(unique))), keysOf: ({ tags }) => tags },
    colors: { values: byName(Object.keys(data.colors)), keysOf: ({ colors }) => Object.values(colors) },
    sizes: { values: byName(data.manualSizes.map(({ worldSize }) => worldSize)), keysOf: getSizesInStock },
    natureSeasons: {
      values: byName(['demiSeason', 'winter', 'summer', 'allSeason']),
      keysOf: ({ natureSeasons }) => natureSeasons,
    },
  } satisfies Record<string, Facet>;
};

export type Facets = ReturnType<typeof createFacets>;
export type FacetName = keyof Facets;
