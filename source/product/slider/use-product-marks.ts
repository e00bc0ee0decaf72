import { useBrandsContext } from '../../catalog-data/brands.provider';
import type { ProductCard } from '../../catalog-data/product.schema';
import { useSwitch } from '../../core/settings.provider';
import { getBadges, getLabel } from '../card/product-marks.model';
import { useIsBlackFriday } from '../use-card-facts';

/** What lies over the picture of a card that no list provides for. */
export function useProductMarks(product: ProductCard) {
  const brand = useBrandsContext(({ brands }) => brands[product.brandId]);
  const isNewArrivals = useSwitch('newArrivals');
  const isBlackFriday = useIsBlackFriday(product);
  return { badges: getBadges(product, isNewArrivals), label: getLabel(product, brand, isBlackFriday) };
}
