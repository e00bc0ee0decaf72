import { useProductContext } from '../catalog-data/products/product.provider';
import { useLoad } from '../core/stores/use-load';

// The shop server's seed data begins with the special products. Each is followed by the same model in two other
// colours, which are ordinary products.
const SPECIAL_IDS = Array.from({ length: 31 }, (_, model) => 10_001 + 3 * model);

/** Loads the shop server's special products. Each slug names what is special, for example "no-pictures". */
export function useSpecialProducts() {
  const getProducts = useProductContext((store) => store.getProducts);
  return useLoad(() => getProducts({ ids: SPECIAL_IDS }), [getProducts]);
}
