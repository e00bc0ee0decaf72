import { useProductContext } from '../catalog-data/products/product.provider';
import { useLoad } from '../core/stores/use-load';

// The shop server's seed data begins with the special products, each followed by its two other colours.
const SPECIAL_IDS = Array.from({ length: 31 }, (_, model) => 10_001 + 3 * model);

/** Loads the shop server's special products. Each is special in one way, which its slug names. */
export function useSpecialProducts() {
  const getProducts = useProductContext((store) => store.getProducts);
  return useLoad(() => getProducts({ ids: SPECIAL_IDS }), [getProducts]);
}
