import { keepUnchanged } from '../../core/stores/track-latest-call';
import type { ProductCard } from './product.schema';

// Enough for several long lists that are open on top of each other.
const CAPACITY = 1500;

/**
 * Returns a function that remembers the products that pass through it. If a product loads again and its data are the
 * same, the function returns the earlier object instead of the new one. So the product's card is not redrawn when a
 * list loads all its products again to show more, even if other lists have loaded in between.
 */
export function createProductMemory() {
  const known = new Map<number, ProductCard>();
  return function recall(loaded: ProductCard) {
    const product = keepUnchanged(known.get(loaded.id), loaded);
    // A map keeps its insertion order, so the product that was loaded least recently comes first.
    known.delete(product.id);
    known.set(product.id, product);
    if (known.size > CAPACITY) known.delete(known.keys().next().value!);
    return product;
  };
}
