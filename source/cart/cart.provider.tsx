import { createContext, useEffect, useState, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { getAsyncStorageData, setAsyncStorageData } from '../core/storage/storage';
import { createAccessor, makeStore } from '../core/stores/store';
import type { CartItem } from '../core/user/user.schema';
import { cartSchema } from './cart.schema';

const STORAGE_KEY = 'cart';

export type CartContext = {
  cart: CartItem[];
  /** Replaces all lines, in the store at once and then on the phone. */
  updateCart: (cart: CartItem[]) => Promise<void>;
};

export const cartContext = createContext<StoreApi<CartContext> | null>(null);
cartContext.displayName = 'cartContext';
export const useCartContext = createAccessor(cartContext);

export const getCartProductsAmount = (cart?: CartItem[] | null) =>
  cart?.reduce((sum, { amount }) => sum + amount, 0) ?? 0;

export function createCartStore() {
  const store = makeStore<CartContext, null>(null, ({ setState }) => ({
    cart: [],
    async updateCart(cart) {
      setState({ cart });
      await setAsyncStorageData(STORAGE_KEY, cart);
    },
  }));

  const restore = async () => {
    const atStart = store.getState().cart;
    const { data: cart, error } = cartSchema.safeParse(await getAsyncStorageData(STORAGE_KEY));
    if (error) logger.warn(unknownToError(error).setScope('restore [cart.provider]'));
    // Lines that came meanwhile are the newer ones.
    if (cart && store.getState().cart === atStart) store.setState({ cart });
  };

  return { store, restore };
}

export function CartProvider({ children }: PropsWithChildren) {
  const [{ store, restore }] = useState(createCartStore);
  useEffect(() => void restore(), [restore]);
  return <cartContext.Provider value={store}>{children}</cartContext.Provider>;
}
