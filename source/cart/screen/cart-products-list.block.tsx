import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Heading } from '../../components/text/heading';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { CartItem } from '../../core/user/user.schema';
import type { RecalculateReply } from '../cart.schema';
import { findLineAnswer } from '../lines/cart-line.model';
import { CartProduct } from '../lines/cart-product.block';

type CartProductsListBlockProps = {
  cart: CartItem[] | null;
  /** The lines as the server has priced them; null while there is no answer. */
  recalculateData: RecalculateReply | null;
  /** Whether missing products are still loading. False if they have failed to load. */
  isProductAwaited: boolean;
  /** Whether the prices are for the current lines of the cart. */
  isAnswered: boolean;
  /** Whether the cart's total exceeds the server's limit. */
  isTooDear: boolean;
};

export const CartProductsListBlock = memo(function CartProductsListBlock({
  cart,
  recalculateData,
  isAnswered,
  ...state
}: CartProductsListBlockProps) {
  const { i18n } = useLocalesContext();
  if (!cart || cart.length === 0) return null;

  return (
    <View style={styles.block}>
      <Heading>{`${i18n._('URvDBa') /* Товари */} (${cart.length})`}</Heading>
      {cart.map((cartItem, index) => {
        const answer = findLineAnswer(recalculateData, cartItem);
        return (
          <CartProduct
            key={`${cartItem.id}-${cartItem.size}`}
            place={index}
            cartItem={cartItem}
            isNotLast={index < cart.length - 1}
            // Only a line with too few pieces in stock has its amount corrected. All other lines always get `false`,
            // because each change of `isAnswered` would redraw them.
            isAnswered={isAnswered && Boolean(answer.pricedLine?.errorCode)}
            {...answer}
            {...state}
          />
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { paddingTop: indent.large, paddingHorizontal: indent.default },
});
