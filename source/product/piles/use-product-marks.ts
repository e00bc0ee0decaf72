import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { getBadges, getLabel } from '../../product-cards/product-marks.model';
import { useIsBlackFriday } from '../../product-cards/use-card-facts';

/** What lies over the picture of a card that no list provides for. */
export function useProductMarks(product: ProductCard) {
  const brand = useBrandsContext(({ brands }) => brands[product.brandId]);
  const isNewArrivals = useSettingsSwitch('newArrivals');
  const isBlackFriday = useIsBlackFriday(product);
  return { badges: getBadges(product, isNewArrivals), label: getLabel(product, brand, isBlackFriday) };
}
