import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { getBadges, getLabel } from '../../product-cards/product-marks.model';
import { useIsBlackFriday } from '../../product-cards/use-card-facts';

/** The badges and the label on a card's picture, for cards that don't get this data from a list. */
export function useProductMarks(product: ProductCard) {
  const brand = useBrandsContext(({ brands }) => brands[product.brandId]);
  const isNewArrivals = useSettingsSwitch('newArrivals');
  const isBlackFriday = useIsBlackFriday(product);
  return { badges: getBadges(product, isNewArrivals), label: getLabel(product, brand, isBlackFriday) };
}
