import { useProductContext } from '../catalog-data/products/product.provider';
import { useLoad } from '../core/stores/use-load';

// The shop server's seed begins with the products that it sets by hand, each followed by its two other colours.
const SPECIAL_IDS = Array.from({ length: 31 }, (_, model) => 10_001 + 3 * model);

/** The products of the shop server that are special in one thing each, which their slug names. */
export function useSpecialProducts() {
  const getProducts = useProductContext((store) => store.getProducts);
  return useLoad(() => getProducts({ ids: SPECIAL_IDS }), [getProducts]);
}
