import { ValidationError } from '../../core/errors/errors';
import type { CartItem } from '../../core/user/user.schema';
import { cartItemSchema } from '../cart.schema';

type Cart = readonly CartItem[];
/** Names a line: a product in two sizes lies in two lines. */
export type LineKey = Pick<CartItem, 'id' | 'size'>;

export const isSameLine = (line: LineKey, other: LineKey) => line.id === other.id && line.size === other.size;
const findLine = (lines: Cart, key: LineKey) => lines.find((line) => isSameLine(line, key));

export const getLineAmount = (lines: Cart | null | undefined, key: LineKey) => findLine(lines ?? [], key)?.amount ?? 0;

/** The pieces in the cart. */
export const getCartProductsAmount = (cart?: Cart | null) => cart?.reduce((sum, { amount }) => sum + amount, 0) ?? 0;

/** Sets the amounts of these lines, or adds to them, and puts the new ones at the end. */
export const getUpdatedCart = (lines: Cart, cart: Cart, isAdding = false): CartItem[] =>
  lines.reduce<CartItem[]>(
    (gathered, line) => {
      const held = findLine(gathered, line);
      if (!held) return [...gathered, line];
      const amount = isAdding ? held.amount + line.amount : line.amount || 1;
      return gathered.map((each) => (each === held ? { ...held, amount } : each));
    },
    [...cart],
  );

/** The phone's lines, each with the larger amount, and behind them those that only the account has. */
export function getMergeCarts(phone?: Cart | null, account?: Cart | null): CartItem[] {
  const own = phone ?? [];
  const others = account ?? [];
  const merged = own.map((line) => {
    const other = findLine(others, line);
    return other ? { ...line, amount: Math.max(line.amount || 1, other.amount || 1) } : line;
  });
  return [...merged, ...others.filter((line) => !findLine(own, line))];
}

/** Whether the account has other lines than these, in whatever order. */
export const checkNeedToUpdateUserCart = (account: Cart | null | undefined, lines: Cart | null | undefined) =>
  !account ||
  !lines ||
  account.length !== lines.length ||
  account.some(
    ({ articul, size, amount }) =>
      !lines.some((line) => line.articul === articul && line.size === size && line.amount === amount),
  );

/** The lines of which the customer wants fewer than before, or none. */
export const findLowered = (before: Cart, after: Cart): LineKey[] =>
  before.filter((line) => getLineAmount(after, line) < line.amount).map(({ id, size }) => ({ id, size }));

// The cart itself, or an amount, an id, a size or an article in it.
const MALFORMED_CART_CODES = [400, 4005, 4006, 4007, 4008];

/** Whether the server refused a call because of a malformed line. */
export const shouldCleanUpCartFromObsoleteProducts = (error: unknown) =>
  error instanceof ValidationError && MALFORMED_CART_CODES.includes(error.payload.code ?? 0);

/** The well-formed lines; null for an empty cart. */
export const validateLocalCartItems = (lines?: Cart | null): CartItem[] | null =>
  lines?.length
    ? lines.flatMap((line) => {
        const amount = typeof line.amount === 'number' ? line.amount : 1;
        return cartItemSchema.safeParse({ ...line, amount }).data ?? [];
      })
    : null;
