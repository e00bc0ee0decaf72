import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { LOG_REMOVE_FROM_CART } from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { brandsContext } from '../../catalog-data/brands/brands.provider';
import { getProductEvent } from '../../catalog-data/products/analytics-items.model';
import { useStableCallback } from '../../components/use-stable-callback';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useRequiredContext } from '../../core/stores/store';
import { toasterContext } from '../../core/toaster/toaster.provider';
import type { CartItem } from '../../core/user/user.schema';
import { isSameLine } from '../store/cart-lines.model';
import { cartContext, useCartContext } from '../store/cart.provider';
import { createAmountChange } from './amount-change';
import { getCartLine, getCorrectedAmount, type LineAnswer } from './cart-line.model';

export type CartLineInputs = LineAnswer & {
  cartItem: CartItem;
  /** The server has answered for the lines as they are now, so this one takes over what the shop has left. */
  isAnswered: boolean;
};

/** The product of a line, what is shown of it, and what its buttons do. */
export function useCartProduct({ cartItem, isAnswered, ...answer }: CartLineInputs) {
  const { id, size, amount } = cartItem;
  const { i18n } = useLocalesContext();
  // Only a tap needs these, so the lines don't listen to them.
  const cart = useRequiredContext(cartContext);
  const brands = useRequiredContext(brandsContext);
  const toaster = useRequiredContext(toasterContext);
  const product = useCartContext(({ cartProducts }) => cartProducts?.[id]);

  /** The store itself tells of an account that can't be reached. Here the phone has refused the cart. */
  function report(error: unknown, operation: string, scopeData: Record<string, unknown>) {
    logger.warn(unknownToError(error).setScope(`useCartProduct -> ${operation} [use-cart-product]`, scopeData));
    toaster.getState().bug(i18n._('KAy3sC')); // Не вдалося зберегти кошик, зверніться у підтримку
  }

  const handleChangeAmount = useStableCallback(async (wanted: number) => {
    try {
      // A line that has been deleted meanwhile stays deleted.
      await cart
        .getState()
        .updateCart((lines) => lines.map((line) => (isSameLine(line, cartItem) ? { ...line, amount: wanted } : line)));
    } catch (error) {
      report(error, 'handleChangeAmount', { amount: wanted, cartItem });
    }
  });

  const handleDeleteProductWithCart = useStableCallback(async () => {
    const { getProductAmount, deleteProductWithCart } = cart.getState();
    if (getProductAmount(id, size) === 0) return;
    try {
      await deleteProductWithCart(id, size);
    } catch (error) {
      report(error, 'handleDeleteProductWithCart', { itemId: id, cartSize: size });
    }
    if (product) void sendAnalyticsEvent(LOG_REMOVE_FROM_CART, getProductEvent(product, brands.getState().brands));
  });

  const [{ store, tap, finish }] = useState(() => createAmountChange(handleChangeAmount));
  const { wanted, isTapping } = useStore(store);
  // Whoever goes on to the checkout finds there what he has tapped.
  useFocusEffect(useCallback(() => () => void finish(), [finish]));

  const corrected = getCorrectedAmount({
    pricedLine: answer.pricedLine,
    amount,
    isAnswered,
    isChanging: wanted !== null,
  });
  useEffect(() => {
    if (corrected !== null) void handleChangeAmount(corrected);
  }, [corrected, handleChangeAmount]);

  // A single piece shows when the cart has it: before that, the next tap would meet the cross in place of the minus.
  const inputAmountValue = wanted === null ? (corrected ?? amount) : Math.max(2, wanted);

  return {
    product,
    line: getCartLine(inputAmountValue, answer),
    inputAmountValue,
    isProgress: wanted !== null,
    /** The number answers the taps; dots would hide it. */
    isCounting: isTapping && wanted !== 1,
    handleClickButtonAmount: (step: 1 | -1) => tap(step, inputAmountValue),
    handleDeleteProductWithCart,
  };
}
