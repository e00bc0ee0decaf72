import { z } from 'zod';
import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import { createStoredList } from '../../core/storage/stored-list';
import { CART } from '../cart.constants';
import { cartItemSchema } from '../cart.schema';

export const withStoredCart = createStoredList(CART, cartItemSchema);

const SHARED_LINES = 'sharedLines';
/** Lines that came from a shared link and whose amounts have not been compared with the stock yet. */
export const withSharedLines = createStoredList(SHARED_LINES, cartItemSchema.pick({ id: true, size: true }));

const CART_MARK = 'cartMark';

/** What the phone knows about the differences between its cart and an account's. */
const markSchema = z.object({
  /** The account may not have the latest lines yet. */
  isUnsaved: z.boolean(),
  /** The id of the customer whose account `known` describes, even while that customer is signed out. */
  owner: z.number().nullable(),
  /**
   * The carts that the account may have, as far as this phone knows: first the one on which both last agreed, then
   * those that were found there or sent since. If the account has any other amount of a line, another phone has changed
   * it.
   */
  known: z.array(z.array(cartItemSchema)),
  /**
   * Pieces that came from shared carts since the last merge. The next merge adds them to the account's pieces, except
   * at sign-in.
   */
  added: z.array(cartItemSchema),
  /** Pieces that were ordered since the last merge. The next merge removes them from the account's lines. */
  ordered: z.array(cartItemSchema).default([]),
});
export type CartMark = z.infer<typeof markSchema>;

export const NO_MARK: CartMark = { isUnsaved: false, owner: null, known: [], added: [], ordered: [] };

export const readCartMark = async () => markSchema.safeParse(await getAsyncStorageData(CART_MARK)).data ?? NO_MARK;
export const writeCartMark = (mark: CartMark) => setAsyncStorageData(CART_MARK, mark);

/** The storage keys of the cart if no account has its latest lines yet; otherwise none. */
export const getUnsavedCartKeys = async () => ((await readCartMark()).isUnsaved ? [CART, CART_MARK, SHARED_LINES] : []);
