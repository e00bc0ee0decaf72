import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { keepUnchanged } from '../../core/stores/start-load';
import type { CartItem } from '../../core/user/user.schema';
import { shouldCleanUpCartFromObsoleteProducts, validateLocalCartItems } from './cart-lines.model';
import type { CartStore } from './cart.provider';

async function dropMalformedLines(store: CartStore) {
  const { cart, updateCart } = store.getState();
  const wellFormed = validateLocalCartItems(cart);
  // A cart written again would be saved and priced again, only to be refused again, without end.
  if (wellFormed && keepUnchanged(cart, wellFormed) !== cart) await updateCart(wellFormed);
}

/** Labels why a call that carried lines failed. If it was for a malformed line, the cart loses its malformed lines. */
export async function getSaidError(store: CartStore, thrown: unknown, operation: string, lines: CartItem[] | null) {
  const error = unknownToError(thrown).setScope(`CartProvider [${operation}.method]`);
  if (!shouldCleanUpCartFromObsoleteProducts(error)) return error;
  try {
    await dropMalformedLines(store);
  } catch (failure) {
    return unknownToError(failure).setScope(`CartProvider (updateCart) [${operation}.method]`);
  }
  logger.warn(error.setScope(`${operation} products format error`, { lines }));
  return error;
}
