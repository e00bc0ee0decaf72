import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { CartItem } from '../../core/user/user.schema';
import { shouldCleanUpCartFromObsoleteProducts, validateLocalCartItems } from './cart-lines.model';
import type { CartStore } from './cart.provider';

/** How the log knows each call that carries lines, when they are refused and when the cart can't be mended. */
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

/** Takes malformed lines out of the cart if a call was refused for one. Gives why the call failed, labelled for the log. */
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
