import type { ProductCard } from '../../catalog-data/products/product.schema';
import { ValidationError } from '../../core/errors/errors';
import type { CartItem } from '../../core/user/user.schema';
import { cartItemSchema } from '../cart.schema';

type Cart = readonly CartItem[];
/** Names a line: a product in two sizes lies in two lines. */
export type LineKey = Pick<CartItem, 'id' | 'size'>;

export const isSameLine = (line: LineKey, other: LineKey) => line.id === other.id && line.size === other.size;

type ArticulKey = Partial<Pick<CartItem, 'articul' | 'size'>>;
/** The server's prices and orders name a line by its articul. */
export const isSameArticul = (line: ArticulKey, other: ArticulKey) =>
  line.articul === other.articul && line.size === other.size;

const findLine = (lines: Cart, key: LineKey) => lines.find((line) => isSameLine(line, key));

export const getLineAmount = (lines: Cart | null | undefined, key: LineKey) => findLine(lines ?? [], key)?.amount ?? 0;

/** The pieces in the cart. */
export const getCartProductsAmount = (cart?: Cart | null) => cart?.reduce((sum, { amount }) => sum + amount, 0) ?? 0;

// A shared cart may name any amount, and the server refuses a whole cart for one that is not exact any more.
const addPieces = (first: number, second: number) => Math.min(first + second, Number.MAX_SAFE_INTEGER);

/** Sets the amounts of these lines, or adds to them, and puts the new ones at the end. */
export const getUpdatedCart = (lines: Cart, cart: Cart, isAdding = false): CartItem[] =>
  lines.reduce<CartItem[]>(
    (gathered, line) => {
      const held = findLine(gathered, line);
      if (!held) return [...gathered, line];
      const amount = isAdding ? addPieces(held.amount, line.amount) : line.amount || 1;
      return gathered.map((each) => (each === held ? { ...held, amount } : each));
    },
    [...cart],
  );

/**
 * The cart as its products' records have it: each line has the article of its product, and one that thereby names the
 * goods of another joins it. Of a `shared` line no more is left than there is in stock, but always one piece.
 */
export function followProducts(
  cart: Cart,
  products: Record<string, Pick<ProductCard, 'articul' | 'sizes'>>,
  shared: readonly LineKey[] = [],
): CartItem[] {
  const followed = cart.map((line) => {
    const product = products[line.id];
    if (!product) return line;
    const stock = Math.max(1, product.sizes[line.size] ?? 0);
    const isShared = shared.some((key) => isSameLine(key, line));
    return { ...line, articul: product.articul, amount: isShared ? Math.min(line.amount, stock) : line.amount };
  });
  const isRenamed = (line: CartItem) => !cart.some((before) => isSameLine(before, line) && isSameArticul(before, line));

  return followed.reduce<CartItem[]>((gathered, line) => {
    const twin = gathered.find((other) => isSameArticul(other, line) && (isRenamed(other) || isRenamed(line)));
    if (!twin) return [...gathered, line];
    const amount = addPieces(twin.amount, line.amount);
    return gathered.map((each) => (each === twin ? { ...twin, amount } : each));
  }, []);
}

/** The cart as an order leaves it. */
export const getCartAfterCreatingOrder = ({ cart, orderProducts }: { cart: Cart; orderProducts: Cart }): CartItem[] =>
  cart.flatMap((line) => {
    const ordered = orderProducts.find((each) => isSameArticul(each, line));
    if (!ordered) return [line];
    const amount = line.amount - ordered.amount;
    return amount > 0 ? [{ ...line, amount }] : [];
  });

/**
 * Makes one cart of two: the phone's lines, and behind them those that only the account has. A line that both have gets
 * the larger amount.
 *
 * `known` are the carts that the account may have had when the phone last saw it. Then what has changed on one side
 * alone since then counts, a deletion too, and what the customer has lowered here stays so.
 *
 * `added` are those of the phone's pieces that come on top of whatever the account has.
 */
export function getMergeCarts(
  phone?: Cart | null,
  account?: Cart | null,
  known: readonly Cart[] = [],
  added: Cart = [],
): CartItem[] {
  const own = phone ?? [];
  const found = account ?? [];
  const getPieces = (cart: Cart, key: LineKey) => {
    const line = findLine(cart, key);
    return line ? line.amount || 1 : 0;
  };
  const isKnown = (key: LineKey, pieces: number) =>
    known.length > 0 ? known.some((cart) => getPieces(cart, key) === pieces) : pieces === 0;

  const chooseBeside = (key: LineKey, extra: number) => {
    const [here, there] = [getPieces(own, key) - extra, getPieces(found, key)];
    if (isKnown(key, there)) return here;
    if (isKnown(key, here)) return there;
    return here < getPieces(known[0] ?? [], key) ? here : Math.max(here, there);
  };
  return [...own, ...found.filter((line) => !findLine(own, line))].flatMap((line) => {
    // The customer may have taken some of them out again.
    const extra = Math.min(getPieces(added, line), getPieces(own, line));
    const amount = addPieces(chooseBeside(line, extra), extra);
    return amount > 0 ? { ...line, amount } : [];
  });
}

/** Whether the account has other lines than these, in whatever order. */
export const checkNeedToUpdateUserCart = (account: Cart | null | undefined, lines: Cart | null | undefined) =>
  !account ||
  !lines ||
  account.length !== lines.length ||
  account.some((held) => !lines.some((line) => isSameArticul(line, held) && line.amount === held.amount));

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
