import { useCallback } from 'react';
import { useBrandsContext } from '../catalog-data/brands/brands.provider';
import { getProductTopLevelType } from '../catalog-data/products/product.model';
import type { ProductCard } from '../catalog-data/products/product.schema';
import { usePromotionsContext } from '../catalog-data/promotions/promotion.provider';
import { useSectionsContext } from '../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../catalog-data/sizes/sizes-grid.provider';
import { useSettingsSwitch } from '../core/settings/settings.provider';
import { BLACK_FRIDAY_PROMO_SETTINGS_UNIQUE } from '../core/user/user.constants';
import type { CardFacts } from './product-card.model';
import { checkInformerPromotionProduct } from './product-marks.model';

/**
 * Reads the stores once for all cards of a list: `<ProductCard product={product} {...getCardFacts(product)} />`.
 * Returns a new function whenever its results may have changed.
 */
export function useCardFacts() {
  const brands = useBrandsContext((store) => store.brands);
  const sections = useSectionsContext((store) => store.sections);
  const manualSizes = useSizesGridContext((store) => store.manualSizes);
  const isNewArrivals = useSettingsSwitch('newArrivals');

  return useCallback(
    ({ brandId, sectionId }: Pick<ProductCard, 'brandId' | 'sectionId'>): CardFacts => ({
      brand: brands[brandId],
      isShoes: getProductTopLevelType({ productSectionId: sectionId, sections }).isShoes,
      isNewArrivals,
      manualSizes,
    }),
    [brands, sections, manualSizes, isNewArrivals],
  );
}

export const useIsBlackFriday = (product: Pick<ProductCard, 'promotions'>) =>
  usePromotionsContext(({ promotions }) =>
    checkInformerPromotionProduct(BLACK_FRIDAY_PROMO_SETTINGS_UNIQUE, product.promotions, promotions),
  );
