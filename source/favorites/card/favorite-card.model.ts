import type { I18n } from '@lingui/core';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import { getProductTopLevelType, Product } from '../../catalog-data/products/product.model';
import { getSectionTitle } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import { getSortedProductSize } from '../../catalog-data/sizes/sizes-grid.model';
import type { ManualSize } from '../../catalog-data/sizes/sizes-grid.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { getFollowedSizes } from '../sizes/followed-sizes.model';

/** Whether the product has sizes that can be followed. A ball, for example, has none. */
const comesInSizes = ({ sizesGridId, sizes }: Pick<FavoriteProduct, 'sizesGridId' | 'sizes'>) =>
  sizesGridId !== null && Object.keys(sizes).length > 0;

/**
 * Whether the customer can choose sizes to follow. Once the sections have loaded, the product's own section must be
 * among them.
 */
export const canFollowSizes = (
  product: Pick<FavoriteProduct, 'sizesGridId' | 'sizes' | 'sectionId'>,
  sections: Record<string, Section>,
) => comesInSizes(product) && (product.sectionId in sections || Object.keys(sections).length === 0);

type FollowedInputs = {
  product: Pick<FavoriteProduct, 'sizesGridId' | 'sizes' | 'sectionId'>;
  /** As stored in the favourites: "" stands for the whole product. */
  followed: readonly string[];
  sections: Record<string, Section>;
  manualSizes: ManualSize[] | null;
};

/** Returns the card's labels for the followed sizes, in the chain's sequence of sizes (`manualSizes`). */
export function getSizeLabels({ product, followed, sections, manualSizes }: FollowedInputs) {
  const sizes = getFollowedSizes(followed);
  if (sizes.length === 0 || !comesInSizes(product)) return [];
  const { isShoes } = getProductTopLevelType({ productSectionId: product.sectionId, sections });
  const sorted = getSortedProductSize(
    Object.fromEntries(sizes.map((size) => [size, 0])),
    manualSizes,
    sections[product.sectionId]?.id,
    false,
  );
  return isShoes ? sorted.map((size) => `${size}см`) : sorted;
}

/** Returns the route params for a list of similar products. */
export const getSimilarGoods = (
  product: Pick<FavoriteProduct, 'sex'>,
  section: Section | undefined,
  i18n: I18n,
): ProductListParams => ({
  headerTitle: section ? getSectionTitle(section) : i18n._('vj2qy5'), // Каталог
  filterParams: { sections: section ? [section.unique] : [], genders: [Product.getExactGender(product)] },
});
