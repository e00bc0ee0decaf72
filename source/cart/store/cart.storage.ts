import { z } from 'zod';
import { createStoredList } from '../../core/storage/stored-list';
import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import { CART } from '../cart.constants';
import { cartItemSchema } from '../cart.schema';

export const withStoredCart = createStoredList(CART, cartItemSchema);

const CART_MARK = 'cartMark';

/** How the phone's cart stands to that of an account. */
const markSchema = z.object({
  /** Whose account the cart belongs to, also while he is signed out; null for that of a guest. */
  owner: z.number().nullable(),
  /** The account may not have the latest lines yet. */
  isUnsaved: z.boolean(),
  /** What has been deleted or lowered since the account was last known to have the same lines. */
  lowered: z.array(z.object({ id: z.number(), size: z.string() })),
});
export type CartMark = z.infer<typeof markSchema>;

export const NO_MARK: CartMark = { owner: null, isUnsaved: false, lowered: [] };

export const readCartMark = async () => markSchema.safeParse(await getAsyncStorageData(CART_MARK)).data ?? NO_MARK;
export const writeCartMark = (mark: CartMark) => setAsyncStorageData(CART_MARK, mark);
