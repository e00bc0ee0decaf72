import type { Maybe } from '../catalog-data/maybe';
import { getProductTopLevelType } from '../catalog-data/products/product.model';
import type { ProductCard } from '../catalog-data/products/product.schema';
import type { Section } from '../catalog-data/sections/section.schema';
import type { OwnSizes } from '../core/user/user.schema';

/**
 * Returns the customer's size for a product. For shoes and clothes, this is the saved size, even if the product is not
 * available in this size. For an accessory, it is the accessory's only size, or the saved size if the accessory has it.
 */
export function getUserGlobalSizeByProduct(
  { id, sectionId, sizes = {} }: Partial<Pick<ProductCard, 'id' | 'sectionId' | 'sizes'>>,
  sections: Record<string, Section>,
  ownSizes: Maybe<OwnSizes>,
): string | null {
  if (!id) return null;
  const { isShoes, isClothes, isAccessories } = getProductTopLevelType({ productSectionId: sectionId, sections });
  if (isShoes) return ownSizes?.shoesSize || null;
  if (isClothes) return ownSizes?.clothesSize || null;
  if (!isAccessories) return null;

  const known = Object.keys(sizes);
  const fitting = known.length === 1 ? known[0] : known.find((size) => size === ownSizes?.accessoriesSize);
  return fitting ?? null;
}
