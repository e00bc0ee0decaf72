import type { ShopData } from '../seed';
import { createFacets } from './facets';
import { sortProducts } from './order';
import { isListed, type Product } from './product';

const PROPOSALS_COUNT = 10;

/** Whether products for these two sexes may suit the same person. */
const isForSame = (one: string, other: string) =>
  one === other || (one === 'unisex' && other !== 'child') || (other === 'unisex' && one !== 'child');

const canFollow = (product: Product, other: Product) =>
  other.id !== product.id && isListed(other) && other.totalSizesAmount > 0 && isForSame(product.sex, other.sex);

/** Other goods of the product's section, the best liked first. */
export function findSimilar({ sections, products }: ShopData, product: Product) {
  if (!sections.some(({ id }) => id === product.sectionId)) return [];
  const others = products.filter((other) => other.sectionId === product.sectionId && canFollow(product, other));
  return sortProducts(others, 'popular');
}

/** Recommendations for a product, by section, without products that are already in the cart. */
export function propose(data: ShopData, product: Product, ownedIds: string[]) {
  const { keysOf } = createFacets(data).sections;
  const path = keysOf(product);
  const { goesWith = [] } = data.proposals.find(({ sectionId }) => path.includes(sectionId)) ?? {};
  return goesWith.flatMap(({ sectionId, proposals }) => {
    const fitting = data.products.filter(
      (other) => canFollow(product, other) && keysOf(other).includes(sectionId) && !ownedIds.includes(String(other.id)),
    );
    const products = sortProducts(fitting, 'popular').slice(0, PROPOSALS_COUNT);
    return products.length > 0 ? [{ sectionId, proposals, products }] : [];
  });
}
