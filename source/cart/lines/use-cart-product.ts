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
  /** The server's answer is for the current lines of the cart, so this line may be corrected to the amount in stock. */
  isAnswered: boolean;
};

/** Returns the product of a cart line, the values that the line shows, and the handlers of its buttons. */
export function useCartProduct({ cartItem, isAnswered, ...answer }: CartLineInputs) {
  const { id, size, amount } = cartItem;
  const { i18n } = useLocalesContext();
  // Only handlers need these, so they are taken without subscribing the line to the stores.
  const cart = useRequiredContext(cartContext);
  const brands = useRequiredContext(brandsContext);
  const toaster = useRequiredContext(toasterContext);
  const product = useCartContext(({ cartProducts }) => cartProducts?.[id]);

  /**
   * Reports that the phone could not store the cart. If the account can't be reached, the cart store itself reports
   * that.
   */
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
  // Writes the tapped amount when the customer leaves the screen, so that checkout has it.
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

  // Shows at least 2 until the change is in the cart: with 1, the delete button would replace the minus, and the next
  // tap could delete the line.
  const inputAmountValue = wanted === null ? (corrected ?? amount) : Math.max(2, wanted);

  return {
    product,
    line: getCartLine(inputAmountValue, answer),
    inputAmountValue,
    isProgress: wanted !== null,
    /** The amount is changing with each tap on plus or minus, so loader dots must not hide it. */
    isCounting: isTapping && wanted !== 1,
    handleClickButtonAmount: (step: 1 | -1) => tap(step, inputAmountValue),
    handleDeleteProductWithCart,
  };
}
