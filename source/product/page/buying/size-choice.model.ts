import { getProductTopLevelType } from '../../../catalog-data/products/product.model';
import type { ProductCard } from '../../../catalog-data/products/product.schema';
import type { Section } from '../../../catalog-data/sections/section.schema';
import { getSortedProductSize } from '../../../catalog-data/sizes/sizes-grid.model';
import type { ManualSize, SizesGrid } from '../../../catalog-data/sizes/sizes-grid.schema';
import {
  PREFERRED_ACCESSORIES_SIZE_KEY,
  PREFERRED_CLOTHES_SIZE_KEY,
  PREFERRED_SHOES_SIZE_KEY,
} from '../../../core/storage/preferences.constants';
import type { SizeOption } from '../../sizes/size-option.types';
import { isInStock } from './main-action.model';

type Sections = Record<string, Section>;

const THIN_BLANK = '\u2009';

/**
 * All sizes of a product, including sold-out ones, in the sequence of `manualSizes`. Empty if the product has no size
 * grid, if its section is unknown, or if `manualSizes` has not loaded yet.
 */
export const getProductSizes = (
  { sizes, sizesGridId, sectionId }: Pick<ProductCard, 'sizes' | 'sizesGridId' | 'sectionId'>,
  sections: Sections,
  manualSizes: ManualSize[] | null,
) => (sizesGridId === null ? [] : getSortedProductSize(sizes, manualSizes, sections[sectionId]?.parentId, false));

export function getSizeOptions(
  sizes: string[],
  product: Pick<ProductCard, 'sizes' | 'sectionId'>,
  sizesGrid: SizesGrid | null,
  sections: Sections,
): SizeOption[] {
  if (!sizesGrid) return [];
  const { isShoes } = getProductTopLevelType({ productSectionId: product.sectionId, sections });
  return sizes.map((size) => {
    const euroSize = sizesGrid.intersectionsEuro?.[size];
    return {
      label: isShoes ? `${size}${THIN_BLANK}см` : size,
      description: euroSize ? `EUR${THIN_BLANK}${euroSize}` : '',
      value: size,
      isAvailable: isInStock(product, size),
    };
  });
}

/** The storage key of the remembered size for this kind of product. */
export function getPreferredSizeKey({ sectionId }: Pick<ProductCard, 'sectionId'>, sections: Sections) {
  const { isShoes, isClothes } = getProductTopLevelType({ productSectionId: sectionId, sections });
  if (isShoes) return PREFERRED_SHOES_SIZE_KEY;
  return isClothes ? PREFERRED_CLOTHES_SIZE_KEY : PREFERRED_ACCESSORIES_SIZE_KEY;
}

/**
 * The size remembered on the phone or, if there is none, the customer's own size. Null if that size is not in stock.
 */
export function getPreselectedSize(product: Pick<ProductCard, 'sizes'>, remembered: unknown, ownSize: string | null) {
  const size = typeof remembered === 'string' && remembered ? remembered : ownSize;
  return isInStock(product, size) ? size : null;
}
