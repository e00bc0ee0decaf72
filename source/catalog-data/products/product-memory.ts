import { keepUnchanged } from '../../core/stores/track-latest-call';
import type { ProductCard } from './product.schema';

// Several long lists that lie one over another.
const CAPACITY = 1500;

/**
 * A list grows by asking for all its goods again, and other lists are asked for in between. The function given here
 * swaps a loaded record for the one that it gave before, if they say the same, so that the card is not drawn again.
 */
export function createProductMemory() {
  const known = new Map<number, ProductCard>();
  return function recall(loaded: ProductCard) {
    const product = keepUnchanged(known.get(loaded.id), loaded);
    // A map keeps the order of insertion, so the one not seen for longest stands first.
    known.delete(product.id);
    known.set(product.id, product);
    if (known.size > CAPACITY) known.delete(known.keys().next().value!);
    return product;
  };
}
