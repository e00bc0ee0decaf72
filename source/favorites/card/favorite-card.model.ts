import type { I18n } from '@lingui/core';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import { getProductTopLevelType, Product } from '../../catalog-data/products/product.model';
import { getSectionTitle } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import { getSortedProductSize } from '../../catalog-data/sizes/sizes-grid.model';
import type { ManualSize } from '../../catalog-data/sizes/sizes-grid.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { getFollowedSizes } from '../sizes/followed-sizes.model';

/** A ball has no sizes that one could wait for. */
const comesInSizes = ({ sizesGridId, sizes }: Pick<FavoriteProduct, 'sizesGridId' | 'sizes'>) =>
  sizesGridId !== null && Object.keys(sizes).length > 0;

/** Whether there are sizes to choose: once the sections have come, only where the product's own is among them. */
export const canFollowSizes = (
  product: Pick<FavoriteProduct, 'sizesGridId' | 'sizes' | 'sectionId'>,
  sections: Record<string, Section>,
) => comesInSizes(product) && (product.sectionId in sections || Object.keys(sections).length === 0);

type FollowedInputs = {
  product: Pick<FavoriteProduct, 'sizesGridId' | 'sizes' | 'sectionId'>;
  /** As the favourites hold them: "" stands for the product as a whole. */
  followed: readonly string[];
  sections: Record<string, Section>;
  manualSizes: ManualSize[] | null;
};

/** What the card says of the sizes that the customer follows, in the shop's order. */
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

/** The list of goods like this one. */
export const getSimilarGoods = (
  product: Pick<FavoriteProduct, 'sex'>,
  section: Section | undefined,
  i18n: I18n,
): ProductListParams => ({
  headerTitle: section ? getSectionTitle(section) : i18n._('vj2qy5'), // Каталог
  filterParams: { sections: section ? [section.unique] : [], genders: [Product.getExactGender(product)] },
});
