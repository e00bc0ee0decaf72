import type { FacetName, Facets } from './facets';
import { getPaidPrice, type Product } from './product';

export type Selection = {
  /**
   * The keys of the chosen values for each filter, such as `brands`. A filter without chosen values matches every
   * product.
   */
  chosen: Partial<Record<FacetName, ReadonlySet<string>>>;
  price: { min: number; max: number };
  outlet: boolean;
};

type Counts = Record<string, number>;

/**
 * Returns the products that match the selection, and for each value of a filter how many products it would find. The
 * values of one filter are combined with OR: choosing another brand, for example, adds its products. So the counts of
 * the brands ignore which brands are already chosen.
 */
export function filterProducts(products: Product[], facets: Facets, { chosen, price, outlet }: Selection) {
  const names = Object.keys(facets) as FacetName[];
  const counts = Object.fromEntries(names.map((name) => [name, {}])) as Record<FacetName, Counts>;
  const matches: Product[] = [];
  const matchesOfAnySize: Product[] = [];
  const prices: number[] = [];
  let outletCount = 0;

  for (const product of products) {
    const paid = getPaidPrice(product);
    const failed: (FacetName | 'price' | 'outlet')[] = names.filter((name) => {
      const keys = chosen[name];
      return keys?.size && !facets[name].keysOf(product).some((key) => keys.has(String(key)));
    });
    if (paid < price.min || paid > price.max) failed.push('price');
    if (outlet && !product.outlet) failed.push('outlet');
    if (failed.length > 1) continue;

    const [only] = failed;
    if (!only) matches.push(product);
    if (!only || only === 'sizes') matchesOfAnySize.push(product);
    if (!only || only === 'price') prices.push(paid);
    if (product.outlet && (!only || only === 'outlet')) outletCount += 1;
    for (const name of names) {
      if (only && only !== name) continue;
      for (const key of facets[name].keysOf(product)) counts[name][key] = (counts[name][key] ?? 0) + 1;
    }
  }
  const range = prices.length > 0 ? { min: Math.min(...prices), max: Math.max(...prices) } : { min: 0, max: 0 };
  return { matches, matchesOfAnySize, counts, price: range, outletCount };
}
