import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { CartItem } from '../../core/user/user.schema';
import { shouldCleanUpCartFromObsoleteProducts, validateLocalCartItems } from './cart-lines.model';
import type { CartStore } from './cart.provider';

/**
 * Two log labels for each call that sends lines: the first if the server refuses a malformed line, the second if the
 * app can't remove malformed lines from the cart.
 */
const scopes = {
  saveUserCart: ['saveUserCart products format error', 'CartProvider [saveUserCart.method]'],
  getRecalculateCart: [
    'getRecalculateCart products format error [getRecalculateCart.method]',
    'CartProvider (cartUpdateError) [getRecalculateCart.method]',
  ],
  getCartPromocodes: [
    'getCartPromocodes products format error',
    'CartProvider (updateCart) [getCartPromocodes.method]',
  ],
} as const;

/**
 * Removes malformed lines from the cart if the server refused a call because of one. Returns the error, labelled for
 * the log.
 */
export async function handleRefusedLines(
  store: CartStore,
  thrown: unknown,
  call: keyof typeof scopes,
  lines: Record<string, CartItem[] | null>,
) {
  const error = unknownToError(thrown).setScope(`CartProvider [${call}.method]`);
  if (!shouldCleanUpCartFromObsoleteProducts(error)) return error;

  const [refused, notMended] = scopes[call];
  const { cart, updateCart } = store.getState();
  try {
    await updateCart(validateLocalCartItems(cart));
  } catch (failure) {
    return unknownToError(failure).setScope(notMended);
  }
  logger.warn(error.setScope(refused, lines));
  return error;
}
