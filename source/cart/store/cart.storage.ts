import { z } from 'zod';
import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import { createStoredList } from '../../core/storage/stored-list';
import { CART } from '../cart.constants';
import { cartItemSchema } from '../cart.schema';

export const withStoredCart = createStoredList(CART, cartItemSchema);

const SHARED_LINES = 'sharedLines';
/** Which lines have come by a link, until their amounts have been held against the stock. */
export const withSharedLines = createStoredList(SHARED_LINES, cartItemSchema.pick({ id: true, size: true }));

const CART_MARK = 'cartMark';

/** How the phone's cart stands to that of an account. */
const markSchema = z.object({
  /** The account may not have the latest lines yet. */
  isUnsaved: z.boolean(),
  /** Whose account `known` is about, also while he is signed out. */
  owner: z.number().nullable(),
  /**
   * What the account may hold as far as this phone knows: the lines on which both have last agreed, and behind them
   * those that have been found there or sent since. Where it holds anything else, another phone was at work.
   */
  known: z.array(z.array(cartItemSchema)),
  /** What shared carts have brought since: of the phone's pieces, those that come on top of the account's. */
  added: z.array(cartItemSchema),
  /** What was ordered since: an account that comes with the same lines need not have them any more. */
  ordered: z.array(cartItemSchema).default([]),
});
export type CartMark = z.infer<typeof markSchema>;

export const NO_MARK: CartMark = { isUnsaved: false, owner: null, known: [], added: [], ordered: [] };

export const readCartMark = async () => markSchema.safeParse(await getAsyncStorageData(CART_MARK)).data ?? NO_MARK;
export const writeCartMark = (mark: CartMark) => setAsyncStorageData(CART_MARK, mark);

/** Under which keys lines lie that no account has yet. */
export const getUnsavedCartKeys = async () => ((await readCartMark()).isUnsaved ? [CART, CART_MARK, SHARED_LINES] : []);
